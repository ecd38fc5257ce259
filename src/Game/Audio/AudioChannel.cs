/*
 * Names the audio channels, numbered from 2 to 10.
 */
namespace Trovanites.Game;

public enum AudioChannel { UI = 2, BATTLE_LEFT, ALERT, BGM_MAIN, BGM_LIMBO, BATTLE_RIGHT, BATTLE_CENTER, TRANS, COMIC }

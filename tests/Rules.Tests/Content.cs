/*
 * Gives tests the loaded settings of the game; loading the same path again returns the same
 * object.
 */
namespace Trovanites.Rules.Tests;

static class Content
{
    public static GameContent Game => GameContent.Load(GameFiles.Content);
}

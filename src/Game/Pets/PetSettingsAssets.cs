namespace Trovanites.Game;

/// The pictures and sounds that belong to a pet's settings.
public static class PetSettingsAssets
{
    extension(PetSettings pet)
    {
        public Sprite? Sprite => Art.Sprite("pets/" + pet.Picture);
        public Sprite? OrbSprite => Art.Sprite("orbs/pet-" + pet.Picture);
        /// Its orb stands for its skill.
        public Sprite? ActiveSkillSprite => pet.OrbSprite;
        public PetSkill NewSkill => SkillFactory.Sample<PetSkill>(pet.Active.Skill, pet.Active.Fields);
        /// Played when its skill begins: "PET_A_01" sounds like `SFX_WISP_A1`.
        public AudioItem OrbSkillAudio => SoundOf($"SFX_WISP_{pet.StringTableKey[4]}{pet.StringTableKey[^1]}");
    }

    static AudioItem SoundOf(string name)
    {
        if (Enum.TryParse(name, out AudioItem item)) return item;
        Log.Missing($"There is no sound '{name}'");
        return AudioItem.NONE;
    }
}

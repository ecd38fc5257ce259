/*
 * Puts a legendary mask on a hero in a sample battle and brings about what sets off its skill.
 * Show prepares the team, the monsters and the mask, then either starts the hero's ultimate or
 * calls Provoke, depending on the type of the skill. Without a file this repeats; with one it
 * happens once, is filmed, and the program ends.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// A hero in his legendary mask, and again and again all that its skill may wait for; or a film of it.
sealed class ShowMaskSkill : Component
{
    const float Pause = 3, Short = 2, UltimateFilm = 5;
    const int MaskId = 100000, Health = 10000;

    /// <summary>
    /// The skill's number, which also holds the hero's: 203 divided by 100 gives hero 2.
    /// </summary>
    int id;
    string? file;

    public static int Run(string id, string[] args) => SampleGame.Run("Mask " + id, args, (guide, file) =>
    {
        var shown = guide.Add<ShowMaskSkill>();
        (shown.id, shown.file) = (int.Parse(id), file);
    });

    protected override void OnStart() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        yield return Wait.For(StartRoutine(SampleGame.BeginBattle(id / 100)));
        SampleGame.Toughen();
        var hero = HeroesManager.Instance.Heroes.First(h => h.HeroSettings.HeroId == id / 100);
        yield return Wait.Seconds(Pause);
        yield return Wait.For(StartRoutine(SampleGame.CloseGreetings()));
        yield return Wait.Until(static () => MonstersManager.Instance.MonsterCount > 0);
        // Only reaches the monsters present now, so it has to follow the wait for them. The
        // maximum is set before the current health.
        foreach (var monster in MonstersManager.Instance.GetAllTargets(false)) (monster.MaxHealth, monster.CurrentHealth) = (Health, Health);
        var mask = new MaskReturnData { id = MaskId, heroId = id / 100, rarity = RarityType.Legendary, iLevel = 1, legendaryId = id, unique = StatModifier.Type.FireDamageIncrease };
        MasksManager.Instance.AddMaskFromServerReturnData(mask);
        // Equipping looks the mask up by its id, so it has to be added first, and only then can
        // the hero be asked for the skill.
        hero.Data.EquipMask(MaskId);
        var skill = hero.GetLegendMaskSkillById(id)!;
        bool isOfUltimate = skill is UltimateMaskSkill or CritExtendUltiDurationMaskSkill;
        do
        {
            if (isOfUltimate) hero.UltimateAttack();
            else Provoke(hero, skill);
            if (file != null) yield return Wait.For(StartRoutine(SampleGame.Film(file, isOfUltimate ? UltimateFilm : Short)));
            yield return Wait.Seconds(Pause);
            // A new ultimate isn't begun while the last one is still active.
            yield return Wait.Until(() => !hero.IsUltiActive);
        }
        while (file == null);
    }

    /// <summary>
    /// Creates the situation for each type of skill. Skills without a case of their own get only
    /// the buffs and the hit at the end, which all others get too.
    /// </summary>
    static void Provoke(Hero hero, LegendaryMaskHeroSkill skill)
    {
        var monster = MonstersManager.Instance.GetSingleTarget(true);
        var friend = HeroesManager.Instance.Heroes.First(h => h != hero);
        switch (skill)
        {
            case PreventDeathAndGiveShieldMaskSkill: friend.ReceiveDamage(monster, Character.AttackType.Normal, friend.MaxHealth * 1000); break;
            case ReduceReviveWhenAutoAttackMaskSkill: friend.Suicide(); break;
            case OrbSkillDamageBoostIncreaseMaskSkill: hero.TriggerOrb(new() { Length = 3 }); break;
            case OrbSkillKillGainUltiMaskSkill when monster != null:
                // With a health of 1, the orb attack that follows is meant to kill, which this
                // skill waits for.
                monster.CurrentHealth = 1;
                hero.TriggerOrb(new() { Length = 5 });
                break;
            case TauntDropGoldMaskSkill: hero.ApplyStat(new(StatModifier.Type.TauntChanceIncrease, 1)); break;
            case DodgeChargeUltiMaskSkill: hero.ApplyStat(new(StatModifier.Type.DodgeChanceIncrease, 1)); break;
            case DeflectMaskSkill:
                // The point comes first, since the upgrade needs one; the deflect skill is looked
                // up only after the upgrade.
                hero.Data.IncreasePassiveSkillPoints(1);
                hero.Data.UpgradePassiveSkill(hero.PassiveSkills[0].Settings.Id);
                hero.Get<DeflectDamagePassiveSkill>()?.SetDeflectExtraChance(1);
                break;
            case StatIncreaseLegendaryMaskSkill or DamageIncreaseWhenHealthAboveMaskSkill:
                skill.ToggleEquip(false);
                skill.ToggleEquip(true);
                break;
        }
        // Alternates between the two kinds: SpeedPet for 0, 2 and 4, HealPet for 1 and 3.
        for (int i = 0; i < 5; i++) hero.ApplyBuff(BuffType.SpeedPet + i % 2 * (BuffType.HealPet - BuffType.SpeedPet), new StatModifier(StatModifier.Type.None, 0), 1);
        // Comes after the switch, so that a raised chance to taunt, dodge or deflect already
        // counts for this hit.
        if (monster != null) hero.ReceiveDamage(monster, Character.AttackType.Normal, 1);
    }
}

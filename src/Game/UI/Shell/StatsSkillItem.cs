/*
 * Shows one learned talent with its name, level and description. StatsPopUp takes items from a
 * pool built on Template, calls AssignSkill and places them by their upper edge, using Height for
 * the step to the next.
 */
namespace Trovanites.Game;

/// A learned talent.
public sealed class StatsSkillItem : Component
{
    public const float Height = 160;

    Text skillNameText = null!, skillLevelText = null!, descText = null!;

    public string Level => skillLevelText.Value;

    public void AssignSkill(HeroData.PassiveSkill skill)
    {
        skillNameText.Value = skill.Name;
        skillLevelText.Value = skill.WithLastLevel(Language.Format("UI_LV", "game", skill.Level));
        // The description is a format string, so GetValueStrings must supply a value for every
        // placeholder in it; string.Format throws if one is missing.
        descText.Value = string.Format(skill.Description, skill.GetValueStrings());
    }

    public static readonly Template<StatsSkillItem> Template = new("stats/talent", static () =>
    {
        var item = GameObject.Rect("Talent").Add<StatsSkillItem>();
        item.Rectangle.Anchor(0.5f, 1).Pivot = new(0.5f, 1);
        item.Rectangle.SizeDelta = new(StatItem.Width, Height);
        var at = item.Rectangle.Picture("kit/row", 0, -Height / 2, StatItem.Width, Height).Transform;
        item.skillNameText = at.Label("", -416, 44, TextKind.Number, align: TextAlign.Left, width: 600);
        item.skillLevelText = at.Label("", 416, 44, TextKind.Words, Palette.Gold, TextAlign.Right, 200);
        item.descText = at.Label("", -416, -24, TextKind.Note, align: TextAlign.Left, width: 832, height: 84);
        return item;
    });
}

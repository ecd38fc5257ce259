/*
 * Lists the chain lengths of one hero under his orb skill's name, one card for each; SetData hands
 * every card its index and the card works out the rest.
 */
namespace Trovanites.Game;

/// What each length of a hero's chains does.
public sealed class HeroOrbSkillInfoPopUp : PopUp<HeroData>
{
    Image titleBackground = null!;
    HeroOrbSkillItem[] orbSkillItems = [];

    protected override void OnDestroyed() => Tweens.Kill(this);

    public override void SetData(HeroData popUpData)
    {
        base.SetData(popUpData);
        (TitleText!.Value, titleBackground.Color) = (popUpData.OrbSkillName, popUpData.HeroSettings.LinkColor);
        for (int i = 0; i < orbSkillItems.Length; i++) orbSkillItems[i].SetItem(popUpData, i);
    }

    public static HeroOrbSkillInfoPopUp Build() =>
        PopUpFrame.Large<HeroOrbSkillInfoPopUp>("", static pop =>
        {
            pop.titleBackground = pop.AddBand();
            // Five cards give indices 0 to 4, and the hero's list of thresholds must reach that
            // far.
            pop.orbSkillItems = pop.Panel.Column(5, 0, -352, 256, HeroOrbSkillItem.Build);
        }, 1570);
}

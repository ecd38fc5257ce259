/*
 * Sets up the charms over the battle ground, the Empress and the hunter's charm, and plays their
 * light. AddPerks is called once by Build, after the hero places exist. The lists it fills are
 * found by position: perkInGames follows the order of PerkType from Damage on, and blessings
 * follows heroPositions.
 */
namespace Trovanites.Game;

/// Charms that act, and the Empress.
partial class GameViewManager
{
    const float PerkSize = 124, EmpressSize = 190, KillSize = 300, HeroMiddle = 120, InFront = -90;

    /// Middles, from the upper left corner of the screen.
    static readonly Vector2[] PerkHomes = [new(215, 330), new(340, 290), new(740, 290), new(865, 330)];
    static readonly Vector2 EmpressHome = new(540, 420), KillHome = new(640, 760);

    public List<PerkInGame> perkInGames = [];
    public PerkInGame empressPerk = null!, killPerk = null!;
    /// They swell over the hunter's charm before it strikes.
    public SpriteRenderer killPerkGlow = null!, killPerkFlash = null!;
    public ParticleSystem killPerkParticleEffect = null!;

    /// At each hero's place.
    (ParticleSystem Rise, ParticleSystem Ring)[] blessings = [];

    /// Of those that act for a while.
    public PerkInGame PerkInGameOf(PerkType type) => perkInGames[type - PerkType.Damage];

    void AddPerks()
    {
        // The picture's name is the type's in small letters: Damage takes "charms/damage".
        PerkInGame Add(Vector2 home, PerkType type, float size) =>
            PerkInGame.Build(fighters.Transform, CurrencyManager.CalculateZPos(ToWorld(home)), "charms/" + type.ToString().ToLowerInvariant(), size);
        // The four homes take Damage and the three types after it. PerkInGameOf subtracts Damage
        // to get the index back, so these four must stay neighbours in the enum.
        perkInGames = [.. PerkHomes.Select((home, i) => Add(home, PerkType.Damage + i, PerkSize))];
        empressPerk = Add(EmpressHome, PerkType.Empress, EmpressSize);
        killPerk = Add(KillHome, PerkType.Kill, KillSize);
        killPerkGlow = killPerk.PerkPivot.WorldPicture("effects/glow", new(0, 0, -0.1f), new(KillSize * 2), Color.Hex("#FF5A5F"));
        killPerkFlash = killPerk.PerkPivot.WorldPicture("effects/halo", new(0, 0, -0.2f), new(KillSize * 1.4f));
        killPerkGlow.Blend = killPerkFlash.Blend = Blend.Additive;
        killPerkParticleEffect = FighterEffect.Add(fighters.Transform, "charm-hunt", 0);
        // The effect hangs under the fighters and not under the charm, so it takes the place once
        // and doesn't follow later moves.
        killPerkParticleEffect.Transform.Position = killPerk.Transform.Position;
        blessings =
        [
            .. heroPositions.Select(static place =>
                (FighterEffect.Add(place.Transform, "charm-blessing", 0, InFront), FighterEffect.Add(place.Transform, "charm-ring", HeroMiddle, InFront))),
        ];
    }

    /// She stays.
    public void ActivateEmpress()
    {
        empressPerk.GameObject.SetActive(true);
        empressPerk.PlayEffect();
    }

    /// Light rises around all who fight for the player.
    public void BlessHeroes(Color color)
    {
        // Zip pairs by index: blessings must hold one entry for each hero place, in the same
        // order.
        foreach (var (place, (rise, ring)) in heroPositions.Zip(blessings))
        {
            // Empty places and heroes who aren't alive get no light.
            if (place.AssignedCharacter is not { CurrentState: Character.State.Alive }) continue;
            rise.StartColor = ring.StartColor = color;
            rise.Play();
            ring.Play();
        }
    }
}

namespace Trovanites.Game;

/// Gold and other goods fly before they pay.
public sealed partial class CurrencyManager : MonoSingleton<CurrencyManager>
{
    public enum ExplosionType { Jump, Burst, Rain, Fly }
    public enum CurrencyType { Gem, Dust, Token, EventCurrency, Gold }

    const float MINZ = 100, MAXZ = 990, MAXY = 500, MINY = -580;
    const float minGoldSize = 0.15f, maxGoldSize = 0.2f, CoinPicture = 3;

    /// Of the screen, without a margin.
    const float PictureWidth = 1000, PictureHeight = 1840;
    const int AboveMenu = 50, AbovePopUps = 110;

    Transform uiPickUps = null!, battlePickUps = null!;

    protected override void init()
    {
        base.init();
        uiPickUps = Canvas.Create("Pick-ups", AbovePopUps, Transform).Transform;
        battlePickUps = Canvas.Create("Battle's pick-ups", AboveMenu, Transform).Transform;
        FillPools();
        InitSounds();
    }

    /// The higher on the screen, the farther back.
    public static Vector3 CalculateZPos(Vector3 destinationPos)
    {
        float t = Math.Clamp((MAXY - MINY - (MAXY - destinationPos.Y)) / (MAXY - MINY), 0, 1);
        return destinationPos with { Z = MINZ + (MAXZ - MINZ) * t };
    }

    /// What bursts near an edge of the screen doesn't leave it.
    static Vector3 InPicture(Vector3 place) =>
        place with { X = Math.Clamp(place.X, -PictureWidth / 2, PictureWidth / 2), Y = Math.Clamp(place.Y, -PictureHeight / 2, PictureHeight / 2) };

    /// Where pick-ups begin or fall: anywhere in a rectangle around a place.
    public readonly record struct Area(Vector3 Centre, float Width, float Height)
    {
        public static implicit operator Area(Vector3 place) => new(place, 0, 0);
        public Vector3 Random => GetRandomRectanglePosition(Centre, Width, Height);
    }

    public static Vector3 GetRandomRectanglePosition(Vector3 spawnPosition, float width, float height) =>
        spawnPosition + new Vector3(EffectRandom.Range(-width / 2, width / 2), EffectRandom.Range(-height / 2, height / 2), 0);

    static Vector3 GetRandomCirclePosition(Vector3 spawnPosition, float radius)
    {
        var (sin, cos) = MathF.SinCos(EffectRandom.Range(0, 2 * MathF.PI));
        return spawnPosition + new Vector3(cos, sin, 0) * (radius * MathF.Sqrt(EffectRandom.Value));
    }
}

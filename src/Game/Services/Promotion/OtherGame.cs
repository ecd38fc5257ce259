namespace Trovanites.Game;

/// Another game of the same makers. Its picture and its texts go by the id.
sealed record OtherGame(string Id, Color Color)
{
    const string Sheet = "promotion";

    public string Picture => "promotion/" + Id;
    public string Name => Language.Get(Id.ToUpperInvariant(), Sheet);
    public string Line => Language.Get(Id.ToUpperInvariant() + "_LINE", Sheet);
    public string Story => Language.Get(Id.ToUpperInvariant() + "_STORY", Sheet);

    public static OtherGame[] LoadAll() => StrictJson.Read<OtherGame[]>(Application.ContentFolder, "settings/promotion.json");
}

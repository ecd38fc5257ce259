namespace Trovanites.Desktop;

/// A picture with the text it is drawn from.
sealed record PictureFile(string Path, Sprite Sprite, byte[] Text);

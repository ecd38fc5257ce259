using System.Globalization;

namespace Trovanites.Engine;

/// One tone of a row: how many steps it waits and is held, and how loud it is.
readonly record struct Note(float Pitch, int Step, int Steps, float Loudness);

/// "C4 . F#4 - c5+e5 x": tones, rests, held steps, chords, perhaps bars between |; small letters are soft, x is the sound's own pitch.
static class Notes
{
    public const float OwnPitch = 60;
    const float Soft = 0.55f;

    public static (List<Note> Notes, int Steps) Read(string row, float transposed = 0)
    {
        var notes = new List<Note>();
        var words = row.Replace("|", "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < words.Length; i++)
        {
            if (words[i] is "." or "-") continue;
            int held = 1;
            while (i + held < words.Length && words[i + held] == "-") held++;
            foreach (string tone in words[i].Split('+')) notes.Add(Tone(tone, transposed) with { Step = i, Steps = held });
        }
        return (notes, words.Length);
    }

    static Note Tone(string text, float transposed)
    {
        float loudness = char.IsLower(text[0]) ? Soft : 1;
        if (text is "x" or "X") return new(OwnPitch + transposed, 0, 0, loudness);
        int place = "C D EF G A B".IndexOf(char.ToUpperInvariant(text[0])), at = 1;
        if (place < 0 || text[0] == ' ') throw new FormatException($"'{text}' is no tone");
        if (text.Length > at && text[at] is '#' or 'b') place += text[at++] == '#' ? 1 : -1;
        if (!int.TryParse(text.AsSpan(at), NumberStyles.AllowLeadingSign, null, out int octave)) throw new FormatException($"'{text}' is no tone");
        return new(12 * (octave + 1) + place + transposed, 0, 0, loudness);
    }
}

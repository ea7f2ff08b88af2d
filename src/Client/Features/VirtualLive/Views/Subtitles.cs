namespace Velmo;

/// <summary>Singers speak in sounds: here one reads what they say, as long as they say it.</summary>
public sealed class Subtitles : Component
{
    private const float FadeTime = 0.15f, GroundEdge = 36;

    /// <summary>Some singers have a colour as dark as the hall.</summary>
    private const float Paleness = 0.55f;

    [Part] private readonly CanvasGroup lines = null!;
    [Part] private readonly Box ground = null!;
    [Part] private readonly CustomText nameText = null!, lineText = null!;

    public void Show(MasterGameCharacter? speaker, string? line, float seconds)
    {
        Motion.KillAll(lines);
        if (string.IsNullOrEmpty(line) || seconds <= 0)
        {
            Hide();
            return;
        }

        nameText.Content = speaker?.firstName?.Trim() ?? "";
        nameText.Color = Color.Lerp(Color.From(ColorUtility.GetCharacterColor(speaker?.id ?? 0)), Color.White, Paleness);
        lineText.Content = line;
        ground.RectTransform.Size = ground.RectTransform.Size with { X = MathF.Min(lineText.PreferredWidth, lineText.RectTransform.Size.X) + 2 * GroundEdge };
        lines.FadeTo(1, FadeTime);
        lines.FadeTo(0, FadeTime).After(seconds);
    }

    public void Hide()
    {
        Motion.KillAll(lines);
        lines.Alpha = 0;
    }
}

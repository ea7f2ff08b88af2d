namespace Velmo;

/// <summary>Shows a player's name in the text beside it. Wide letters become smaller before any of them is left out.</summary>
public sealed class PlayerNameText : Component
{
    /// <summary>Nobody can read smaller ones.</summary>
    private const float SmallestSize = 20;

    private const float SmallestShare = 0.7f, Air = 0.99f;
    private float letterSize;

    public void Show(string? name)
    {
        Text text = this.GetComponent<Text>()!;
        if (letterSize == 0) letterSize = text.FontSize;
        text.FontSize = letterSize;
        text.HasMarkup = false; // Others may call themselves as they like.
        text.Content = name ?? "";
        float room = text.RectTransform.Size.X;
        if (text.PreferredWidth > room) text.FontSize = Math.Max(SmallestSize, letterSize * Math.Max(SmallestShare, room / text.PreferredWidth * Air));
        UITextUtility.UpdateFittingShowAreaText(text.Content, text, text.RectTransform);
    }
}

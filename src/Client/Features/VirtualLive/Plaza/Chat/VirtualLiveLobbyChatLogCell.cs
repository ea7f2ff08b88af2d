/*
 * Fills one row of the chat log and measures it. Setup must run before GetCellHeight is read,
 * because the window stacks its rows by that height.
 */
namespace Velmo;

/// <summary>A line of the log: the name on a label, and what was said behind it.</summary>
public sealed class VirtualLiveLobbyChatLogCell : Component
{
    private const float SPASE_SIZE = 36, LabelMargin = 48, TextMargin = 10, LeastTextHeight = 62, Gap = 8;
    private const char WideBlank = '\u3000';

    [Part] private readonly RectTransform contentRect = null!;
    [Part] private readonly Box nameLabelSprite = null!;
    [Part] private readonly Text messageText = null!, userNameText = null!;

    public float GetCellHeight { get; private set; }

    /// <summary>The message begins behind the label.</summary>
    public static int BlanksFor(float nameWidth) => (int)MathF.Ceiling((nameWidth + LabelMargin) / SPASE_SIZE);

    public void Setup(ViewData data)
    {
        userNameText.Content = data.UserName;
        // Read only after the name is set, since the label and the blanks both depend on its
        // width.
        float width = userNameText.PreferredWidth;
        nameLabelSprite.RectTransform.Size = nameLabelSprite.RectTransform.Size with { X = width + LabelMargin };
        bool isOwn = data.UserId == $"{UserDataManager.Instance.RegistrationId}";
        userNameText.Color = Color.Parse(isOwn ? "#ffffff" : "#3FD5C8");
        nameLabelSprite.Fill = Color.Parse(isOwn ? "#ffbb00" : "#ffffff");
        messageText.Color = Color.Parse(isOwn ? "#ffffee" : "#ffffff");
        // A name 100 wide needs (100 + 48) / 36 = 4.1, so 5 blanks; rounding up keeps the text
        // clear of the label.
        messageText.Content = $"{new string(WideBlank, BlanksFor(width))} {data.Message}";
        // A text 40 high gives 50, is raised to 62, and the row reports 70 with the gap.
        float height = MathF.Max(messageText.PreferredHeight + TextMargin, LeastTextHeight);
        contentRect.Size = contentRect.Size with { Y = height };
        GetCellHeight = height + Gap;
    }

    public readonly record struct ViewData(string UserId, string UserName, string Message);
}

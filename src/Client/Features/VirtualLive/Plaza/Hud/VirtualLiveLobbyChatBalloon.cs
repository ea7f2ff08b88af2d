/*
 * Sizes a balloon to its text, between a least and a greatest width and by whole lines in height,
 * and leaves its life to the base class.
 */
namespace Velmo;

/// <summary>What somebody has just said.</summary>
public sealed class VirtualLiveLobbyChatBalloon : VirtualLiveLobbyBalloonBase<VirtualLiveLobbyChatBalloon>
{
    private const float MAX_WIDTH = 536, LeastWidth = 98, Margin = 48, LeastHeight = 82, LineHeight = 34, FirstLine = 64;

    [Part] private readonly Text chatText = null!;

    /// <summary>Longer lines can be read longer.</summary>
    public static float ViewTimeOf(string text) => Math.Clamp(0.2f * text.Length + 3, 3, 8);

    /// <summary>
    /// A text 20 wide gets 98, one of 100 gets 148, one of 600 gets 536.
    /// </summary>
    public static float WidthOf(float text) => Math.Clamp(text + Margin, LeastWidth, MAX_WIDTH);

    public void Setup(IVirtualLivePlayer player, string text, VirtualLiveLobbyCamera camera)
    {
        if (!Begin(player, camera, ViewTimeOf(text))) return;
        chatText.Content = text;
        // Full width first, so that the height is measured for lines as long as they may be.
        balloonRect.Size = new Vector2(MAX_WIDTH, LeastHeight);
        // A height up to 64 adds nothing; 98 adds one line, which makes the balloon 82 + 34 = 116
        // high.
        float high = chatText.PreferredHeight, lines = MathF.Max(0, MathF.Ceiling((high - FirstLine) / LineHeight));
        balloonRect.Size = new Vector2(WidthOf(chatText.PreferredWidth), LeastHeight + lines * LineHeight);
        Pop();
    }
}

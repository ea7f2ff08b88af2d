/*
 * Prepares one line of praise for each party member while loading, shrunk to fit the text box, and
 * later shows the line of a given seat together with the score. Load must run before Execute,
 * which only looks up the stored text and size by seat. Showing goes through the inherited Show,
 * and Fade carries the texts along.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Praises a member of the party, and says what everybody gets for it.</summary>
public sealed class MultiPraiseTextView : BaseMultiTextView
{
    [Part] private readonly CanvasGroup textGroup = null!;
    [Part] private readonly Text textMesh = null!, scoreText = null!;

    private (string Text, float Size)[] praises = [];

    /// <summary>Names have letters that nothing has shown before: they are drawn while there is time.</summary>
    public override void Load()
    {
        base.Load();
        (float size, float room) = (textMesh.FontSize, textMesh.RectTransform.Rect.Width);
        praises = Array.ConvertAll(Members, member =>
        {
            textMesh.FontSize = size;
            textMesh.Content = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("WORD_LIVE_PRAISE_MEMBER"), PartyLooks.NameOf(member));
            return (textMesh.Content, size * MathF.Min(1, room / textMesh.PreferredWidth));
        });
        string letters = string.Concat(praises.Select(static praise => praise.Text)) + WordingManager.Get("MSG_LIVE_PRAISE_SCORE") + "0123456789,";
        GameLoop.Current.Graphics.Glyphs.WarmUp(letters, textMesh.Font, size, hasEffects: false).Forget();
    }

    public void Execute(int seat, int score)
    {
        (textMesh.Content, textMesh.FontSize) = praises[seat];
        textMesh.Color = (Color)ColorUtility.GetMultiLivePlayerSkillColor(seat);
        scoreText.Content = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_LIVE_PRAISE_SCORE"), score);
        Show(seat);
    }

    protected override void Fade(float alpha)
    {
        base.Fade(alpha);
        textGroup.Alpha = alpha;
    }
}

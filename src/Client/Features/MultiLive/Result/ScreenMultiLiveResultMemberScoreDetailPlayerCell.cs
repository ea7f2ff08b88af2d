/*
 * Draws one member's place on the result page and lets it grow if the member shone. Setup fills it
 * at normal size with the marks hidden; PlayWide then sets or animates width and position, and
 * ShowMark adds the mark. The page calls them in this order. The stored score decides through
 * IsWide whether the place grows or makes room.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>A member with their score.</summary>
public sealed class ScreenMultiLiveResultMemberScoreDetailPlayerCell : Component
{
    private const float MarkTime = 0.3f, WideCard = 1.1f;

    /// <summary>The share of a tall window's room that makes the places higher.</summary>
    private const float Growing = 0.4f;

    private static readonly Vector2 defaultSize = new(340, 700), wideSize = new(400, 746);

    [Part] private readonly RectTransform root = null!;
    [Part] private readonly MultiLivePlayerCellCommonInfo commonInfo = null!;
    [Part] private readonly MultiLivePlayerDeckCardView cardView = null!;
    [Part] private readonly SceneObject mvp = null!, superStar = null!, fullCombo = null!, allPerfect = null!;
    [Part] private readonly CustomText scoreText = null!, comboText = null!;
    private UserMultiLiveClearScoreResponse? score;

    [Part] public RectTransform StampRect { get; private set; } = null!;

    /// <summary>
    /// The same share is added to normal and wide places. With an extra height of 100 a place gets
    /// 40 higher and, through Foot, stands 20 lower.
    /// </summary>
    private static Vector2 ExtraSize => new(0, ScreenManager.Instance.ExtraHeight * Growing);

    /// <summary>Higher places stand lower, so that the middle stays where it is.</summary>
    private static Vector2 Foot => -ExtraSize / 2;

    /// <summary>
    /// Without a score the pattern fails, so such a member stays narrow and gets no mark.
    /// </summary>
    private bool IsWide => score is { mvpFlg: true } or { superStarFlg: true };

    /// <param name="score">None of somebody whom the server does not know.</param>
    public void Setup(in MultiLivePartyMember member, UserMultiLiveClearScoreResponse? score)
    {
        this.score = score;
        bool isTaken = !string.IsNullOrEmpty(member.UserId);
        SceneObject.SetActive(isTaken);
        // An empty seat is hidden and keeps whatever its parts showed before.
        if (!isTaken) return;
        commonInfo.Setup(member);
        cardView.ExtraHeight = ExtraSize.Y;
        cardView.Setup(new CardDeckCutOutViewDataBase(member), MultiLivePlayerDeckCardView.Size.LargeWide);
        cardView.VisibleParameter = false;
        (root.Size, root.AnchoredPosition, cardView.Transform.LocalScale) = (defaultSize + ExtraSize, Foot, Vector3.One);
        mvp.SetActive(false);
        superStar.SetActive(false);
        // Of these three at most one is seen: all perfect hides full combo, and the combo count
        // appears if neither was reached. Without a score all three are hidden.
        allPerfect.SetActive(score is { fullPerfectFlg: true });
        fullCombo.SetActive(score is { fullPerfectFlg: false, fullComboFlg: true });
        comboText.SceneObject.SetActive(score is { fullPerfectFlg: false, fullComboFlg: false });
        comboText.SetWordingText("MSG_COMBO_OF", score?.maxCombo ?? 0);
        scoreText.Content = $"{score?.score ?? 0:N0}";
    }

    /// <param name="isRight">Somebody left of it has grown.</param>
    /// <returns>Whether it has grown itself.</returns>
    public bool PlayWide(bool isRight, float seconds)
    {
        // Ends motions of an earlier call, so that a skip during the growth is not overwritten by
        // them.
        Motion.KillAll(this);
        Vector2 size = (IsWide ? wideSize : defaultSize) + ExtraSize, place = Foot;
        // A wide place takes 400 instead of 340, thus 30 more on either side; the others give way
        // by just that much.
        if (!IsWide) place.X = (wideSize.X - defaultSize.X) / 2 * (isRight ? 1 : -1);
        var scale = new Vector3(IsWide ? WideCard : 1);
        if (IsWide) Transform.Parent!.SceneObject.SetAsLastSibling();
        // Zero seconds is the skipped reveal: the end state is set at once, without motions.
        if (seconds <= 0)
        {
            (root.Size, root.AnchoredPosition, cardView.Transform.LocalScale) = (size, place, scale);
            return IsWide;
        }

        root.ResizeTo(size, seconds).With(Ease.OutBack).Named(this);
        root.MoveAnchoredTo(place, seconds).With(Ease.OutQuad).Named(this);
        cardView.Transform.ScaleTo(scale, seconds).Named(this);
        return IsWide;
    }

    public void ShowMark(bool isHeard)
    {
        // A mark already shown is left alone, so skipping after the reveal neither repeats the
        // sound nor restarts the motion.
        if (!IsWide || (mvp.ActiveSelf || superStar.ActiveSelf)) return;
        // Somebody who is both gets the super star mark, not the MVP one.
        bool isStar = score!.superStarFlg;
        SceneObject mark = isStar ? superStar : mvp;
        mark.SetActive(true);
        if (!isHeard) return;
        // Starts oversized and shrinks to normal, as if stamped on.
        mark.Transform.LocalScale = new Vector3(1.6f);
        mark.Transform.ScaleTo(1, MarkTime).With(Ease.OutBack);
        SoundManager.Instance.PlaySEOneShot(isStar ? "SE_RESULT_SUPERSTAR" : "SE_RESULT_MVP");
    }
}

using Velmo.Multiplay;

namespace Velmo;

/// <summary>A member with their score.</summary>
public sealed class ScreenMultiLiveResultMemberScoreDetailPlayerCell : Component
{
    private const float MarkTime = 0.3f, WideCard = 1.1f;

    private static readonly Vector2 defaultSize = new(340, 700), wideSize = new(400, 746);

    [Part] private readonly RectTransform root = null!;
    [Part] private readonly MultiLivePlayerCellCommonInfo commonInfo = null!;
    [Part] private readonly MultiLivePlayerDeckCardView cardView = null!;
    [Part] private readonly SceneObject mvp = null!, superStar = null!, fullCombo = null!, allPerfect = null!;
    [Part] private readonly CustomText scoreText = null!, comboText = null!;
    private UserMultiLiveClearScoreResponse? score;

    [Part] public RectTransform StampRect { get; private set; } = null!;

    private bool IsWide => score is { mvpFlg: true } or { superStarFlg: true };

    /// <param name="score">None of somebody whom the server does not know.</param>
    public void Setup(in MultiLivePartyMember member, UserMultiLiveClearScoreResponse? score)
    {
        this.score = score;
        bool isTaken = !string.IsNullOrEmpty(member.UserId);
        SceneObject.SetActive(isTaken);
        if (!isTaken) return;
        commonInfo.Setup(member);
        cardView.Setup(new CardDeckCutOutViewDataBase(member), MultiLivePlayerDeckCardView.Size.LargeWide);
        cardView.VisibleParameter = false;
        (root.Size, root.AnchoredPosition, cardView.Transform.LocalScale) = (defaultSize, Vector2.Zero, Vector3.One);
        mvp.SetActive(false);
        superStar.SetActive(false);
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
        Motion.KillAll(this);
        Vector2 size = IsWide ? wideSize : defaultSize, place = IsWide ? Vector2.Zero : new Vector2((wideSize.X - defaultSize.X) / 2 * (isRight ? 1 : -1), 0);
        var scale = new Vector3(IsWide ? WideCard : 1);
        if (IsWide) Transform.Parent!.SceneObject.SetAsLastSibling();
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
        if (!IsWide || (mvp.ActiveSelf || superStar.ActiveSelf)) return;
        bool isStar = score!.superStarFlg;
        SceneObject mark = isStar ? superStar : mvp;
        mark.SetActive(true);
        if (!isHeard) return;
        mark.Transform.LocalScale = new Vector3(1.6f);
        mark.Transform.ScaleTo(1, MarkTime).With(Ease.OutBack);
        SoundManager.Instance.PlaySEOneShot(isStar ? "SE_RESULT_SUPERSTAR" : "SE_RESULT_MVP");
    }
}

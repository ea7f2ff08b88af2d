/*
 * Gives the cells of a party their common look and movement. Derived cells hand a member to
 * ShowMember, which fills the name plate and the card; the in and out tweens both run through
 * Play, with a delay by which the caller staggers the seats.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>A seat of the party that comes in and goes out with the others, one after the other.</summary>
public abstract class MultiLivePlayerCellBase : Component
{
    private const float InTime = 0.3f, OutTime = 0.2f, Way = 90;

    /// <summary>Cards are drawn a little smaller than they are cut.</summary>
    private const float CardScale = 0.93f;

    [Part] private readonly CanvasGroup seat = null!;
    [Part] private readonly MultiLivePlayerCellCommonInfo commonInfo = null!;
    [Part] private readonly MultiLivePlayerDeckCardView cardView = null!;

    /// <summary>
    /// Comes from 90 below its place, and PlayScreenOutTween goes on to 90 above it, so a seat
    /// moves upwards both times.
    /// </summary>
    public void PlayScreenInTween(float delay) => Play(from: -Way, to: 0, isIn: true, delay);

    public void PlayScreenOutTween(float delay) => Play(from: 0, to: Way, isIn: false, delay);

    protected static bool IsTaken(in MultiLivePartyMember member) => !string.IsNullOrEmpty(member.UserId);

    protected void ShowMember(in MultiLivePartyMember member, MultiLivePlayerDeckCardView.Size size, float extraHeight = 0)
    {
        commonInfo.Setup(member);
        // The card is drawn at 0.93 of its size, so 93 more on the screen take 100 here. Set
        // before Setup, which cuts the picture with it.
        cardView.ExtraHeight = extraHeight / CardScale;
        cardView.Setup(IsTaken(member) ? new CardDeckCutOutViewDataBase(member) : CardDeckCutOutViewDataBase.CreateEmptyCardData(0, member.Index), size);
    }

    private void Play(float from, float to, bool isIn, float delay)
    {
        // An older tween would pull at the same seat. The start state is then set at once and not
        // after the delay, so a seat that waits to come in is already invisible.
        Motion.KillAll(this);
        var place = (RectTransform)seat.Transform;
        (seat.Alpha, place.AnchoredPosition) = (isIn ? 0 : 1, new Vector2(0, from));
        float time = isIn ? InTime : OutTime;
        seat.FadeTo(isIn ? 1 : 0, time).After(delay).Named(this);
        place.MoveAnchoredTo(new Vector2(0, to), time).With(isIn ? Ease.OutBack : Ease.InQuad).After(delay).Named(this);
    }
}

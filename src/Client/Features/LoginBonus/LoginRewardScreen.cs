/*
 * Presents the gift of today and, beside it, that of tomorrow. The calendar switches this screen
 * on, then calls Setup, Promise and ComeFrom in turn. A click goes to OnClickEvent, which the
 * calendar points at its own click handler.
 */
namespace Velmo;

/// <summary>Today's gift, large before everything else, with its name.</summary>
public sealed class LoginRewardScreen : Component
{
    private const float FlightTime = 0.35f, FlightHeight = 90;

    [Part] private readonly LoginBonusCell cell = null!;
    [Part] private readonly RectTransform gift = null!;
    [Part] private readonly LoginBonusCell tomorrow = null!;
    [Part] private readonly CustomText nameText = null!;
    [Part] private readonly ParticleSystem confetti = null!;

    public Action? OnClickEvent { get; set; }

    public void Setup(int resourceBoxId)
    {
        cell.Setup(resourceBoxId, UIPartsThumbnail.Size.LL);
        // The name is known only after the cell's Setup, which also empties it when the box is not
        // found.
        nameText.SetWordingText("MSG_LOGINBONUS_RECEIVE", cell.Name);
    }

    /// <summary>What waits for those who come back; 0 on the last day.</summary>
    public void Promise(int resourceBoxId)
    {
        tomorrow.SceneObject.SetActive(resourceBoxId != 0);
        tomorrow.Setup(resourceBoxId, UIPartsThumbnail.Size.LL);
        // Setup hid the number's parent, and SetNum shows it again. The 0 is not seen, since
        // SetNext writes its words into the same text.
        tomorrow.SetNum(0);
        tomorrow.SetNext(tellsHour: true);
    }

    /// <summary>The gift flies up from its day and grows.</summary>
    public void ComeFrom(RectTransform day)
    {
        // The day's place is turned into the parent's space, so the flight starts over the
        // calendar and ends at zero.
        gift.AnchoredPosition = gift.Parent!.InverseTransformPoint(day.TransformPoint(default)).AsVector2();
        gift.LocalScale = new Vector3(0.4f, 0.4f, 1);
        gift.LeapAnchoredTo(Vector2.Zero, FlightHeight, FlightTime).OnFinish(() => confetti.Play());
        gift.ScaleTo(1, FlightTime).With(Ease.OutBack);
        SoundManager.Instance.PlaySEOneShot("SE_REWARD_DIALOG_OPEN");
    }

    public void OnClick() => OnClickEvent?.Invoke();
}

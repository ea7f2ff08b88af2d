/*
 * Drives a row of tweens and images as one loading sign. The images get their sprite from the
 * chosen colour at the first frame, and the group's alpha shows or hides the whole. A circle can
 * also follow another, tween by tween, instead of running by itself.
 */
namespace Velmo.UI;

/// <summary>Notes that light up one after another in a circle, while the game waits for something.</summary>
public sealed class UIPartsLoadingCircle : Component
{
    [Part] private readonly TweenBase[] circleTweens = null!;
    [Part] private readonly CustomImage[] circleImages = null!;
    [Part] private readonly CanvasGroup canvasGroup = null!;

    public enum ColorType
    {
        Green = 0,
        Gray = 1,
    }

    /// <summary>
    /// Read only in OnFirstFrame, so a colour that is set later does not change the images.
    /// </summary>
    public ColorType Color { get; set; }

    public TweenBase.BehaviourType TweenBehaviour
    {
        set
        {
            foreach (TweenBase tween in circleTweens) tween.Behaviour = value;
        }
    }

    public bool Enable { set => canvasGroup.Alpha = value ? 1 : 0; }

    /// <summary>Lights up in step with another circle.</summary>
    public void SetReferenceTween(UIPartsLoadingCircle masterTween)
    {
        // Tweens are paired by index, so both circles need equally many; otherwise it logs an
        // error and leaves its tweens as they were.
        if (circleTweens.Length != masterTween.circleTweens.Length)
        {
            LogUtility.LogError("Tweenの数が合わない. this.Length.{0} master.Length.{1}", circleTweens.Length, masterTween.circleTweens.Length);
            return;
        }

        for (int i = 0; i < circleTweens.Length; i++)
        {
            // The partner and the behaviour are set before Play, so that the tween starts as a
            // follower.
            circleTweens[i].ReferenceTween = masterTween.circleTweens[i];
            circleTweens[i].Behaviour = TweenBase.BehaviourType.Reference;
            circleTweens[i].Play(TweenBase.PlayDirection.Forward);
        }
    }

    protected override void OnFirstFrame()
    {
        string sprite = Color switch
        {
            ColorType.Green => "circle_18_gn",
            ColorType.Gray => "circle_18_gr",
            _ => "",
        };
        foreach (CustomImage image in circleImages) image.SpriteName = sprite;
    }
}

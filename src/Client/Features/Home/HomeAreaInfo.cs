/*
 * Slides and fades the area's name in and out with two tweens that run together. Their start is
 * the shown state and their end the hidden one, so Back brings the name in and Forward takes it
 * away.
 */
namespace Velmo;

/// <summary>Tells where in town the player is.</summary>
public sealed class HomeAreaInfo : Component
{
    [Part] private readonly RunningText areaName = null!;
    [Part] private readonly TweenPosition tweenPosition = null!;
    [Part] private readonly TweenAlpha tweenAlpha = null!;
    [Part] private readonly SceneObject cover = null!;

    public void SetAreaName(string name) => areaName.Show(name);

    public void SetMarquee() => areaName.Run();

    public void FadeIn()
    {
        tweenPosition.SetCallback(_ => SetMarquee());
        tweenAlpha.Play(TweenBase.PlayDirection.Back);
        tweenPosition.Play(TweenBase.PlayDirection.Back);
    }

    public void FadeOut()
    {
        // Without this, the callback left by FadeIn would set the name running as it slides out.
        tweenPosition.ClearCallback();
        tweenAlpha.Play(TweenBase.PlayDirection.Forward);
        tweenPosition.Play(TweenBase.PlayDirection.Forward);
    }

    /// <summary>Hidden at once.</summary>
    public void SetDefaultPosition()
    {
        tweenAlpha.ToTween(1);
        tweenPosition.ToTween(1);
    }

    public void VisibleCover(bool isVisible) => cover.SetActive(isVisible);
}

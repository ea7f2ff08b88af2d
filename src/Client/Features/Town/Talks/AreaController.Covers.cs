/*
 * Darkens the town with a single black fader whose scene object is active only while the cover is
 * in use: ShowCover switches it on, and HideCover or ResetCover switches it off once it is clear.
 */
namespace Velmo;

/// <content>Darkness over the town, while a beginner looks at something before it.</content>
public sealed partial class AreaController
{
    [Part] private readonly ColorFader coverFader = null!;

    public void ShowCover(float delay, float duration)
    {
        coverFader.SceneObject.SetActive(true);
        coverFader.Rebuild();
        coverFader.Play(ColorUtility.BLACK_ALPHA_HALF, delay, duration, null);
    }

    public void HideCover(float delay, float duration)
    {
        if (!coverFader.SceneObject.ActiveSelf) return;
        // At alpha 0 there is nothing to fade, so the object goes off at once and delay and
        // duration are ignored.
        if (coverFader.CurrentColor.A <= 0) OnCoverOFFCompleted();
        else coverFader.Play(ColorUtility.BLACK_ALPHA_0, delay, duration, OnCoverOFFCompleted);
    }

    public void ResetCover()
    {
        if (!coverFader.SceneObject.ActiveSelf) return;
        coverFader.Set(ColorUtility.BLACK_ALPHA_0);
        OnCoverOFFCompleted();
    }

    private void OnCoverOFFCompleted() => coverFader.SceneObject.SetActive(false);
}

/*
 * Loads the title picture of a story and plays its entrance. Load hides everything and starts the
 * loading, and once the picture is there its callback dresses the outline and calls
 * PlayTitleAnimation. Both begin with Hide, which kills the motions named after this object, so a
 * new start does not mix with an old one.
 */
namespace Velmo;

/// <summary>The picture of a story's title. First its outline comes in the colour of the unit, then the picture steps before it.</summary>
public sealed class StoryTitle : Component
{
    /// <summary>
    /// All delays count from the start of PlayTitleAnimation. The outline is uncovered from 0.15 to
    /// 0.65 and moves aside from 0.5 to 0.7, the picture appears at 0.6, and the name fades in from
    /// 0.6 to 0.8.
    /// </summary>
    private const float BlinkTime = 0.05f, StripeDelay = 0.15f, StripeTime = 0.5f, PictureDelay = 0.6f, MoveDelay = 0.5f, MoveTime = 0.2f;
    private const int Blinks = 3;

    private static readonly Vector2 besides = new(10, -4);

    [Part] private readonly UITextureLoader titleImageLoader = null!;
    [Part] private readonly StripeMask shadowMask = null!;
    [Part] private readonly CanvasGroup nameRoot = null!;
    [Part] private readonly CustomText nameText = null!;

    private RectTransform Shadow => (RectTransform)shadowMask.Transform;

    public void Hide()
    {
        // The motions go first, or a delayed call still waiting could switch the picture on again
        // after it was hidden.
        Motion.KillAll(this);
        titleImageLoader.SceneObject.SetActive(false);
        shadowMask.SceneObject.SetActive(false);
        nameRoot.Alpha = 0;
    }

    public void Load(IStorySelectable story)
    {
        Hide();
        nameText.Content = story.Title;
        titleImageLoader.Load(AssetBundleNames.GetStoryTitleImageName(story.TitleImageBundleName), "story_title_image", element =>
        {
            // The outline is made from the texture of the picture itself, so it has to wait for
            // the loading.
            shadowMask.Image.Texture = element.GetLoadedResource<Texture>();
            shadowMask.Image.Color = story.ShadowColor;
            PlayTitleAnimation(null);
        });
    }

    public void PlayTitleAnimation(Action? onFinished)
    {
        Hide();
        shadowMask.SceneObject.SetActive(true);
        // Hide leaves position and weight where the last run ended, so both are set back here
        // before they move.
        Shadow.AnchoredPosition = default;
        shadowMask.Weight = 0;
        UIUtility.BlinkImage(shadowMask.Image, BlinkTime, Blinks, 0);
        Motion.To(() => shadowMask.Weight, value => shadowMask.Weight = value, 1, StripeTime).After(StripeDelay).Named(this).On(this);
        // The caller hears of the end when this move is done, at 0.7, while the name is still
        // fading in.
        Motion.To(() => Shadow.AnchoredPosition, value => Shadow.AnchoredPosition = value, besides, MoveTime)
            .After(MoveDelay).Named(this).On(this).OnFinish(onFinished);
        Motion.Call(PictureDelay, () => titleImageLoader.SceneObject.SetActive(true)).Named(this).On(this);
        nameRoot.FadeTo(1, MoveTime).After(PictureDelay).Named(this);
    }
}

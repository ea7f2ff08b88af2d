/*
 * Shows one character's name as a picture at a given place and takes that picture's size once it
 * has loaded; the animation then uncovers it through a stripe mask while the image blinks.
 */
namespace Velmo;

/// <summary>The name of somebody in the picture of a unit. It comes in stripes.</summary>
public sealed class TutorialUnitSelectCharacterName : Component
{
    private const float StripeTime = 0.5f, BlinkTime = 0.05f;
    private const int Blinks = 2;

    [Part] private readonly CustomRawImage nameImage = null!;
    [Part] private readonly StripeMask maskImage = null!;

    public void Setup(int characterId, Vector2 position)
    {
        ((RectTransform)Transform).AnchoredPosition = position;
        nameImage.GetComponent<UITextureLoader>()!.Load(AssetBundleNames.MEMBER_SMALL_NAME_BUNDLE_NAME, $"text_character_{characterId}", element =>
        {
            if (element.GetLoadedResource<Texture>() is { } picture) ((RectTransform)Transform).Size = new Vector2(picture.Width, picture.Height);
        });
    }

    public void PlayAnimation()
    {
        SceneObject.SetActive(true);
        // A motion still under way would go on writing the weight, so it ends before the weight
        // returns to 0.
        Motion.KillAll(maskImage);
        maskImage.Weight = 0;
        Motion.To(() => maskImage.Weight, weight => maskImage.Weight = weight, 1, StripeTime).On(maskImage);
        UIUtility.BlinkImage(nameImage, BlinkTime, Blinks, 0);
    }
}

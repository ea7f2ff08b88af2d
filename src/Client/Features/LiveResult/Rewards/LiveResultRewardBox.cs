/*
 * Fills a reward parcel with a thumbnail, a name and the pictures of its box, then opens it. Setup
 * comes first and can refuse a resource; Play swaps the closed box for the open one and runs the
 * tweens. For a boosted reward the thumbnail begins at the quantity without the boost, and the
 * caller can move it from StartQuantity to EndQuantity through SetQuantity.
 */
namespace Velmo;

/// <summary>A parcel that opens and shows what was in it.</summary>
public sealed class LiveResultRewardBox : Component
{
    [Part] private readonly RectTransform rewardRoot = null!;
    [Part] private readonly CustomImage openBoxImage = null!;
    [Part] private readonly CustomImage closeBoxImage = null!;
    [Part] private readonly TweenBase[] animator = null!;
    [Part] private readonly SceneObject nameplate = null!;
    [Part] private readonly CustomText nameText = null!;
    private UIPartsItemThumbnail? thumbnail;
    private TweenScale? pop;

    /// <summary>Without the boost.</summary>
    public int StartQuantity { get; private set; }

    public int EndQuantity { get; private set; }

    /// <param name="rewardRate">By how much a boost has multiplied the quantity; 0 without one.</param>
    /// <param name="art">"S" to "D", or "superFever": which parcel.</param>
    /// <returns>False for something that has no picture.</returns>
    public bool Setup(UserResource resource, int rewardRate, TweenScale pop, string art)
    {
        // The cast also gives null for a thumbnail of another type, so that case is logged and
        // refused like a missing one.
        thumbnail = UserResourceFactory.CreateThumbnail(resource, rewardRoot, UIPartsThumbnail.Size.L, default) as UIPartsItemThumbnail;
        if (thumbnail is null)
        {
            LogUtility.LogError(
                "アイテムサムネイルが生成できない. id.{0} type.{1} level.{2} quantity.{3}",
                resource.resourceId, resource.resourceType, resource.resourceLevel, resource.quantity);
            return false;
        }

        thumbnail.Interactable = true;
        UITextUtility.UpdateFittingShowAreaText(UserResourceFactory.GetResourceName(resource), nameText, nameText.RectTransform);
        openBoxImage.SpriteName = $"itemBox_{art}_open";
        closeBoxImage.SpriteName = $"itemBox_{art}";
        // Both start equal, and only a boost lowers StartQuantity below.
        EndQuantity = StartQuantity = resource.quantity;
        if (rewardRate > 0)
        {
            // Whole division: 30 at a rate of 3 starts at 10, and 10 at a rate of 3 starts at 3.
            // The check above keeps a rate of 0 out of it.
            SetQuantity(StartQuantity = resource.quantity / rewardRate);
            Follow(pop);
        }

        return true;
    }

    public void Play(bool skip)
    {
        closeBoxImage.SceneObject.SetActive(false);
        openBoxImage.SceneObject.SetActive(true);
        rewardRoot.SceneObject.SetActive(true);
        nameplate.SetActive(true);
        // Null unless Setup had a boost and the thumbnail has a text for its quantity.
        pop?.Play(TweenBase.PlayDirection.Forward);
        foreach (TweenBase tween in animator)
        {
            // A skip sets each tween to 1 instead of running it, and leaves out the sound below.
            if (skip) tween.ToTween(1);
            else tween.Play(TweenBase.PlayDirection.Forward);
        }

        if (!skip) SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_RESULT_BOX_OPEN);
    }

    public void SetQuantity(int quantity) => thumbnail?.SetQuantity(quantity);

    /// <summary>The quantities of all parcels pop together.</summary>
    private void Follow(TweenScale all)
    {
        pop = thumbnail?.InterText?.SceneObject.AddComponent<TweenScale>();
        if (pop is not null) (pop.Behaviour, pop.ReferenceTween) = (TweenBase.BehaviourType.Reference, all);
    }
}

/*
 * Keeps a place in an area and the view of the item that stands on it. InstantiateObject clears
 * the place, creates the item from its cached prefab and then gives it position, draw order and
 * size from the area. The view hangs under a parent that belongs to the area, not under this
 * object, so it has to be moved, layered and destroyed separately. The animation and visibility
 * methods pass on to the view and do nothing while the place is empty.
 */
using System.Globalization;

namespace Velmo;

/// <summary>The place in an area where something bought stands, once it was bought.</summary>
public sealed class AreaObjectAreaItem : AreaObjectBase
{
    /// <summary>
    /// Looked up on first use and then kept; while no area is found above this object it stays null
    /// and the next use looks again.
    /// </summary>
    private SceneObject? instantiateParent;
    private AreaItemSpawnEffect? particleObject;
    private AreaObjectAreaItemView? viewController;

    public override AreaObjectRoleType RoleType => AreaObjectRoleType.AreaItem;

    public override Vector2 Size => Vector2.Zero;

    /// <summary>How many cells it takes.</summary>
    public AreaCell ObjectGridSize { get; set; } = new(1, 1);

    /// <summary>Above 0 it is drawn as if it stood nearer.</summary>
    public int OrderOffset { get; set; }

    /// <summary>None until something stands there.</summary>
    public MasterAreaItem? Master { get; private set; }

    public int AreaItemId => Master?.id ?? 0;

    /// <summary>
    /// Goes by the view and not by Master, because what is drawn and animated depends on the view.
    /// </summary>
    public bool IsPut => viewController is not null;

    public Vector3 WorldPosition => Transform.Position;

    public ColorFader? ColorFader => viewController?.ColorFader;

    private AreaDataController? Area => this.GetComponentInParent<AreaDataController>();

    /// <summary>What is seen of it hangs here.</summary>
    private SceneObject? InstantiateParent => instantiateParent ??= Area?.ViewAreaObjectsParent;

    public void InstantiateObject(AreaItemCacheData cache)
    {
        // The old item goes first, so a missing prefab leaves the place empty instead of showing
        // what stood there before.
        DeleteObject();
        if (cache.ItemPrefab is not { } template) return; // The log has named it.
        SceneObject thing = template.Create(InstantiateParent);
        thing.Name = $"AreaItem{cache.AreaItemId.ToString(CultureInfo.InvariantCulture)}";
        // The parent belongs to the area, so the layer of this place has to be handed over
        // explicitly.
        thing.SetLayer(SceneObject.Layer);
        (Master, viewController) = (cache.Master, thing.GetComponent<AreaObjectAreaItemView>());
        viewController?.Initialize();
        ViewObjectTransform = viewController?.Transform;
        AdjustPosition();
        UpdateViewObjectPosition();
    }

    public void DeleteObject()
    {
        // The view may already have been destroyed; the references are cleared in either case, so
        // that IsPut turns false.
        if (viewController.IsAlive()) viewController.SceneObject.Destroy();
        (viewController, Master, ViewObjectTransform) = (null, null, null);
    }

    /// <summary>Lets it drop into its place.</summary>
    public void PlaySpawnAnimation()
    {
        if (viewController is not { } view) return;
        particleObject = Templates.Create<AreaItemSpawnEffect>(view.SceneObject);
        particleObject.SceneObject.SetLayer(SceneObject.Layer);
        // Play reads the view's DrawOrder to sort its particles, so the view must have been
        // positioned by InstantiateObject before.
        particleObject.Play(view);
        SoundManager.Instance.PlaySE(SoundDefine.SE_AREA_ITEM_INSTALLATION);
    }

    public void RemoveSpawnAnimation()
    {
        particleObject.OrNone()?.SceneObject.Destroy();
        particleObject = null;
    }

    /// <param name="normalizedStartTime">1 is the end of the movement.</param>
    public void PlayAnimation(string animationName, float normalizedStartTime, bool isLoop) =>
        viewController?.PlayAnimation(animationName, normalizedStartTime, isLoop);

    public void PauseAnimation() => viewController?.PauseAnimation();

    public void ResumeAnimation(float timeScale) => viewController?.ResumuAnimation(timeScale);

    public void Visible(bool isVisible)
    {
        if (viewController is not { } view) return;
        // Showing sets the speed to 1, whatever time scale ResumeAnimation gave earlier.
        if (isVisible) view.ResumuAnimation(1);
        else view.PauseAnimation();
        view.SceneObject.SetActive(isVisible);
    }

    private void AdjustPosition()
    {
        // An empty place, or one outside an area, is not positioned at all.
        if (viewController is not { } view || Area is not { } area) return;
        (GridData, ViewType) = (area.GridData, area.AreaViewType);
        // The grid and view type set above must be there first, and the draw order and size below
        // come after the position. The size in particular is read from CalcPosition.Z.
        ViewToCalcPosition();
        UpdateCellPosition();
        UpdateViewPosition();
        view.SetDrawOrder(GetDrawOrder(ObjectGridSize, GridData.CellSize, OrderOffset));
        // Only the side view changes the size with depth; in other views it is 1. Width and height
        // share the factor, so the picture keeps its proportions.
        float size = ViewType == AreaViewType.side_view ? area.SideViewParamater.SizeAt(-CalcPosition.Z) : 1;
        view.Transform.LocalScale = new Vector3(size, size, 1);
    }
}

namespace Velmo;

/// <summary>Somebody in the town: a small figure that stands on the area's ground, takes taps, and acts in scenes.</summary>
public sealed partial class AreaObjectCharacter : AreaObjectDynamic
{
    private const float FadeTime = 0.2f, TapWidth = 200, TapHeight = 0.8f, PopScale = 1.1f, PopTime = 0.25f;

    private static readonly Color SpawnColor = Color.White, InitColor = Color.White.WithAlpha(0);

    private AreaObjectCharacterView view = null!;
    private AreaDataController area = null!;
    private AreaClock areaClock = null!;
    private State beforeState;

    public enum State
    {
        /// <summary>Not seen: yet to come, or gone.</summary>
        NotBirth = 0,
        PlayActionSet = 1,

        /// <summary>Tapped, while their talk or shop is open.</summary>
        Select = 2,
    }

    public override Vector2 Size => Model.PixcelSize;

    public override AreaObjectRoleType RoleType => AreaObjectRoleType.Character;

    public State CurrentState { get; private set; }

    public MasterCharacter2D? MasterAreaCharacter { get; private set; }

    public SkeletonModelCharacter Model { get; private set; } = null!;

    /// <param name="baseModel">They become a copy of it in pictures of their own.</param>
    public void Setup(int areaCharacterId, SkeletonModelCharacter baseModel, CharacterCacheData charaAsset, AreaDataController area, AreaClock areaClock)
    {
        (this.area, this.areaClock, GridData, ViewType) = (area, areaClock, area.GridData, area.AreaViewType);
        MasterAreaCharacter = MasterDataManager.Instance.GetMasterCharacter2D(areaCharacterId);
        view = Templates.Create<AreaObjectCharacterView>(area.ViewAreaObjectsParent);
        ViewObjectTransform = view.Transform;
        BuildModel(baseModel, charaAsset);
        ChangeMotion(Idle, 0, FadeTime);
        view.SpineParent.Rebuild();
        view.SpineParent.Set(InitColor);
    }

    /// <summary>To the middle of a cell.</summary>
    public void SetCellPosition(int x, int y)
    {
        AdjustCellPosition(x, y);
        UpdateCellPosition();
        UpdateViewPosition();
    }

    public void Select() => (beforeState, CurrentState) = (CurrentState, State.Select);

    public void ReleaseSelect() => CurrentState = beforeState;

    /// <summary>Whoever is fading has done so at once.</summary>
    public void ForceColorFadeComplete()
    {
        if (view.SpineParent.CurrentState == ColorFader.State.Fading) view.SpineParent.Set(view.SpineParent.FadeTargetColor);
    }

    protected override void OnClickObject()
    {
        base.OnClickObject();
        view.Transform.LocalScale = new Vector3(PopScale, PopScale, 1);
        view.Transform.ScaleTo(Vector3.One, PopTime);
    }

    protected override void OnUpdate()
    {
        UpdateDrawOrder();
        UpdateActionSetDetail();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        UpdateViewObjectPosition();
    }

    protected override void OnDestroyed() => view.OrNone()?.SceneObject.Destroy();

    private void BuildModel(SkeletonModelCharacter baseModel, CharacterCacheData charaAsset)
    {
        float ratio = ViewType == AreaViewType.side_view ? 0.6f : 0.475f;
        Model = baseModel.Duplicate(charaAsset.BundleNameBase, view.SpineParent.SceneObject);
        Model.BuildTextureFromCharacterCacheData(charaAsset, new Vector2(ratio));
        Model.Transform.LocalScale = new Vector3(ratio, ratio, 1);
        Model.SortingLayerName = "AreaObject";
        Model.PixcelSize = new Vector2((Model.Skeleton?.Data.Width ?? 0) * ratio);
        view.SceneObject.SetLayer(area.SceneObject.Layer);
    }

    /// <summary>Whoever stands nearer lies before the others, and is larger in a side view.</summary>
    private void UpdateDrawOrder()
    {
        Model.SortingOrder = GetDrawOrder(default, default, 0);
        if (ViewType != AreaViewType.side_view) return;
        float scale = (-CalcPosition.Z - area.SideViewParamater.BaseLineY) * area.SideViewParamater.ScaleRev + 1;
        view.SpineParent.Transform.LocalScale = new Vector3(scale, scale, 1);
    }

    private void Show(bool isVisible) => view.SpineParent.Play(isVisible ? SpawnColor : InitColor, 0, FadeTime, null);
}

namespace Velmo;

/// <summary>Somebody in the town: a small figure that stands on the area's ground. Singers take taps and act in scenes, the crowd walks by.</summary>
public sealed partial class AreaObjectCharacter : AreaObjectDynamic
{
    private const float FadeTime = 0.2f, TapWidth = 200, TapHeight = 0.8f, PopScale = 1.1f, PopTime = 0.25f;

    private static readonly Color SpawnColor = Color.White, InitColor = Color.White.WithAlpha(0);

    private AreaDataController area = null!;
    private AreaClock areaClock = null!;
    private State beforeState;
    private bool isSeen;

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

    /// <summary>None for the crowd.</summary>
    public MasterCharacter2D? MasterAreaCharacter { get; private set; }

    public SkeletonModelCharacter Model { get; private set; } = null!;

    public AreaObjectCharacterView ViewComponent { get; private set; } = null!;

    /// <summary>On: taps on them do nothing.</summary>
    public bool IsDenyClick { get; set; }

    /// <param name="baseModel">They become a copy of it in pictures of their own.</param>
    public void Setup(int areaCharacterId, SkeletonModelCharacter baseModel, CharacterCacheData charaAsset, AreaDataController area, AreaClock areaClock)
    {
        MasterAreaCharacter = MasterDataManager.Instance.GetMasterCharacter2D(areaCharacterId);
        Build(baseModel, charaAsset, area.ViewAreaObjectsParent, area, areaClock);
        ViewComponent.SpineParent.Set(InitColor);
    }

    /// <summary>For an area that they have come to.</summary>
    public void RegistAreaData(AreaClock areaClock, AreaDataController area)
    {
        (this.area, this.areaClock, GridData, ViewType) = (area, areaClock, area.GridData, area.AreaViewType);
        float ratio = ViewType == AreaViewType.side_view ? 0.6f : 0.475f;
        Model.Transform.LocalScale = new Vector3(ratio, ratio, 1);
        Model.PixcelSize = new Vector2((Model.Skeleton?.Data.Width ?? 0) * ratio);
        ViewComponent.Enter(area);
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

    public void PauseAnimation() => Model.PauseAnimation();

    public void ResumeAnimation() => Model.ResumeAnimation();

    protected override void OnClickObject()
    {
        if (IsDenyClick) return;
        base.OnClickObject();
        ViewComponent.Transform.LocalScale = new Vector3(PopScale, PopScale, 1);
        ViewComponent.Transform.ScaleTo(Vector3.One, PopTime);
    }

    protected override void OnUpdate()
    {
        UpdateDrawOrder();
        if (walkPath is null) UpdateActionSetDetail();
        else UpdateWalkPath();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        UpdateViewObjectPosition();
    }

    protected override void OnDestroyed() => ViewComponent.OrNone()?.SceneObject.Destroy();

    /// <param name="charaAsset">None leaves them in the pictures of the model.</param>
    private void Build(SkeletonModelCharacter model, CharacterCacheData? charaAsset, SceneObject? viewParent, AreaDataController area, AreaClock areaClock)
    {
        ViewComponent = Templates.Create<AreaObjectCharacterView>(viewParent);
        ViewObjectTransform = ViewComponent.Transform;
        Model = model.Duplicate(charaAsset?.BundleNameBase ?? model.SceneObject.Name, ViewComponent.SpineParent.SceneObject);
        if (charaAsset is not null) Model.BuildTextureFromCharacterCacheData(charaAsset, Vector2.One);
        Model.SortingLayerName = "AreaObject";
        ViewComponent.Dress(Model);
        ViewComponent.ListenToNews(OnClickObject);
        RegistAreaData(areaClock, area);
        ChangeMotion(Idle, 0);
    }

    /// <summary>Whoever stands nearer lies before the others, and is larger in a side view.</summary>
    private void UpdateDrawOrder()
    {
        Model.SortingOrder = GetDrawOrder(default, default, 0);
        ViewComponent.SetOrder(Model.SortingOrder);
        ViewComponent.Grow(ViewType == AreaViewType.side_view ? area.SideViewParamater.SizeAt(-CalcPosition.Z) : 1);
    }
}

namespace Velmo;

/// <content>People of the crowd, who walk along a way and are gone at its end. Their time is that of frames.</content>
public sealed partial class AreaObjectCharacter
{
    private const float WayFadeTime = 0.5f;

    private PanoramaAreaWalkPathData? walkPath;
    private int wayPoint;
    private float wayProgress;
    private Action? onWayLeft;

    /// <summary>They have gone their way.</summary>
    public Action<AreaObjectCharacter>? OnFinishWalkPath { get; set; }

    private PanoramaAreaWalkPathSnippet CurrentSnippet => walkPath!.Snippets[wayPoint];

    /// <summary>Makes somebody of the crowd, who waits until there is a way for them.</summary>
    /// <param name="charaAsset">None leaves them in the pictures of the model.</param>
    /// <param name="backyard">They wait here.</param>
    public void DuplicateWalkPathMobSetup(
        SkeletonModelCharacter baseModel, CharacterCacheData? charaAsset, SceneObject backyard, AreaDataController area, AreaClock clock)
    {
        Build(baseModel, charaAsset, backyard, area, clock);
        SetShown(false);
    }

    /// <summary>Puts them somewhere on a way, in full view.</summary>
    /// <param name="stretch">The point that they come from.</param>
    /// <param name="share">How much of the way to the next one is behind them.</param>
    public void PrewarmMob(SceneObject? objParent, SceneObject? viewParent, PanoramaAreaWalkPathData path, int stretch, float share)
    {
        if (!StartWay(objParent, viewParent, path, stretch)) return;
        wayProgress = CurrentSnippet.Duration * share;
        ViewComponent.SpineParent.Set(SpawnColor);
    }

    /// <summary>Lets them come where a way begins.</summary>
    public void PlayMob(SceneObject? objParent, SceneObject? viewParent, PanoramaAreaWalkPathData path)
    {
        if (!StartWay(objParent, viewParent, path, 0)) return;
        ViewComponent.SpineParent.Set(InitColor);
        FadeColor(SpawnColor, 0, WayFadeTime);
    }

    /// <summary>Takes them off their way.</summary>
    public void StopMob(SceneObject backyard)
    {
        (ActionSetState, walkPath) = (ActionSetPlayState.Ready, null);
        ViewComponent.SpineParent.Stop();
        SceneObject.SetParent(backyard);
        ViewComponent.SceneObject.SetParent(backyard);
        SetShown(false);
    }

    /// <summary>Lets whoever is walking stand still for a while.</summary>
    public void HoldMob(bool isHeld)
    {
        if (walkPath is null) return;
        ActionSetState = isHeld ? ActionSetPlayState.Ready : ActionSetPlayState.Play;
        if (isHeld) PauseAnimation();
        else ResumeAnimation();
    }

    /// <summary>With what is seen of them.</summary>
    public void SetShown(bool isShown)
    {
        SceneObject.SetActive(isShown);
        ViewComponent.SceneObject.SetActive(isShown);
    }

    private bool StartWay(SceneObject? objParent, SceneObject? viewParent, PanoramaAreaWalkPathData path, int stretch)
    {
        bool leadsSomewhere = path.Snippets.Length > 1;
        SetShown(leadsSomewhere);
        ActionSetState = leadsSomewhere ? ActionSetPlayState.Play : ActionSetPlayState.Ready;
        if (!leadsSomewhere) return false;
        walkPath = path;
        SceneObject.SetParent(objParent);
        ViewComponent.SceneObject.SetParent(viewParent);
        BeginStretch(stretch);
        CalcPosition = moveBasePos;
        UpdateDrawOrder();
        return true;
    }

    private void BeginStretch(int from)
    {
        (wayPoint, wayProgress) = (from, 0);
        (moveBasePos, moveTargetPos) = (PlaceOf(walkPath!.Snippets[from]), PlaceOf(walkPath.Snippets[from + 1]));
        LookOnWay();
    }

    private static Vector3 PlaceOf(PanoramaAreaWalkPathSnippet snippet) =>
        snippet.Transform.LocalPosition is var place ? new Vector3(place.X, -place.Z, place.Y) : default;

    private void UpdateWalkPath()
    {
        if (ActionSetState != ActionSetPlayState.Play) return;
        wayProgress += Time.DeltaTime;
        // A point without time is passed.
        while (wayProgress >= CurrentSnippet.Duration)
        {
            if (wayPoint + 2 >= walkPath!.Snippets.Length)
            {
                EndWay();
                return;
            }

            float over = wayProgress - CurrentSnippet.Duration;
            BeginStretch(wayPoint + 1);
            wayProgress = over;
        }

        CalcPosition = Vector3.Lerp(moveBasePos, moveTargetPos, wayProgress / CurrentSnippet.Duration);
        if (ViewType != AreaViewType.side_view) return;
        ViewComponent.SetFog(Math.Clamp((area.SideViewParamater.BaseLineY + CalcPosition.Z) * area.SideViewParamater.ScaleRev * 0.65f, 0.1f, 0.5f));
    }

    private void EndWay()
    {
        CalcPosition = moveTargetPos;
        ActionSetState = ActionSetPlayState.Ready;
        FadeColor(InitColor, 0, WayFadeTime, onWayLeft ??= () => SystemUtility.SafeCallback(OnFinishWalkPath, this));
    }

    /// <summary>Along their way, or as the stretch says. Who stands looks towards the viewer unless it says otherwise.</summary>
    private void LookOnWay()
    {
        PanoramaAreaWalkPathSnippet stretch = CurrentSnippet;
        bool isStanding = moveTargetPos == moveBasePos, looksAway = stretch.DirectionVertical == CharacterDirection.Up;
        if (!isStanding) LookAlong(moveTargetPos - moveBasePos);
        if (stretch.DirectionHorizontal != CharacterDirection.None) Model.FlipX = stretch.DirectionHorizontal == CharacterDirection.Right != looksAway;
        if (!isStanding) StepOut(stretch.OverwriteAnimation, 0);
        else if (stretch.OverwriteAnimation.Length > 0) ChangeMotion(stretch.OverwriteAnimation, 0);
        else ChangeMotion(looksAway ? BackIdle : Idle, 0);
    }
}

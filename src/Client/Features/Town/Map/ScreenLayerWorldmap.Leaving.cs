/*
 * Turns a tap on a map place or a ring world into a dialog for a locked one, a plain close for the
 * area the player is in, or a change of area. Both kinds of move end in ChangeArea, which fades
 * the interface and hands the change to the area layer; OnFinishAreaChangeFadeOut then hides the
 * interface and goes back a screen. A ring world that is not at the current index is selected
 * first, and OnSelectedWorldCell carries the move on. TakesTaps guards these entries, so nothing
 * starts while an area change is running.
 */
namespace Velmo;

/// <content>Into another area.</content>
public sealed partial class ScreenLayerWorldmap
{
    /// <summary>
    /// For a Velmo world the interface waits 2 * 0.25 = 0.5 s and is gone at 0.7 s; otherwise it
    /// waits 0.2 s and is gone at 0.4 s.
    /// </summary>
    private const float VelmoSleepTime = 0.3f, SwallowTime = 0.25f, SwallowScale = 4, HereTime = 0.2f;

    private static readonly Vector2 SwallowPosition = new(0, 780);

    /// <summary>Off while the town still opens, and when the player has chosen: until the map closes, its places can be touched.</summary>
    private bool TakesTaps => layerArea is { IsReady: true, AreaController.IsChangingArea: false };

    public void OnClickArea(WorldMapArea area)
    {
        if (!TakesTaps) return;
        if (area.Container.IsLock) ShowReleaseCondition(area.MasterArea, area.MasterReleaseCondition);
        else if (area.MasterArea.id == CurrentAreaId) Close();
        else
        {
            SetupMoveEffect(area);
            // The icon stands in the map camera's world, so it is carried over to the interface
            // first and then into the local space of uiRoot.
            Vector3 place = uiRoot.Transform.InverseTransformPoint(worldMapCamera.ToInterface(area.Container.HUDIconRoot.Position, UIScreenCamera));
            ChangeArea(AreaTransitioner.TransitionType.TextureWipe, area.MasterArea.id, place.AsVector2());
            // SetupAreas leaves the marks off when the player's own area has no mark on the map,
            // so they are switched on here for the target.
            SetActivateMapHereIcon(true);
            playListWorldsController.ChangeActiveHereIcon(null);
            SoundManager.Instance.PlaySE("SE_AREA_TRANSITION");
        }
    }

    public void OnClickWorldCell(PlayListWorldCell cell)
    {
        if (!TakesTaps || cell.CellData is not { } data) return;
        if (cell.IsLocked)
        {
            ShowReleaseCondition(data.MasterArea, data.MasterReleaseConditionData);
            return;
        }

        if (data.MasterArea.id == CurrentAreaId)
        {
            Close();
            return;
        }

        // EnterCurrentWorld may have cleared this; a tap is the player's own choice, so the
        // selection that follows may enter the world.
        isApproveTransition = true;
        if (playListWorldsController.CurrentIndex == data.Index) MoveToVelmoArea(cell);
        else playListWorldsController.SelectByIndex(data.Index);
    }

    public void OnSelectedWorldCell(PlayListWorldCell cell)
    {
        if (isApproveTransition && TakesTaps && controllMode == ControllMode.PlayList) MoveToVelmoArea(cell);
    }

    private static void ShowReleaseCondition(MasterArea area, MasterReleaseCondition? condition) =>
        ScreenManager.Instance.Show1ButtonDialog<ReleaseConditionsDialog>()?.Setup(area.name ?? "", condition?.sentence ?? "");

    private static void Close() => ScreenManager.Instance.BackUIScreen();

    /// <summary>The mark of where the player is goes ahead.</summary>
    private void SetupMoveEffect(WorldMapArea targetArea)
    {
        moveEffect.SetActive(true);
        Put(moveEffect, targetArea.Container.CurrentIconRoot);
        MoveHere(targetArea);
        // Shrunk only after it has been moved, so the mark grows at the target and not at the
        // place being left.
        hereObject.Transform.LocalScale = Vector3.Zero;
        hereObject.Transform.ScaleTo(1, HereTime).With(Ease.OutBounce);
    }

    /// <summary>It comes up to the viewer and swallows the screen.</summary>
    private void MoveToVelmoArea(PlayListWorldCell cell)
    {
        MasterArea area = cell.CellData!.MasterArea;
        // Checked again because a selection gets here without passing through OnClickWorldCell.
        if (area.id == CurrentAreaId)
        {
            Close();
            return;
        }

        // Must be set before ChangeArea, which starts the change.
        layerArea!.AreaController.AreaChangeSleepTime = VelmoSleepTime;
        ChangeArea(AreaTransitioner.TransitionType.Velmo, area.id, uiRoot.Transform.InverseTransformPoint(cell.Transform.Position).AsVector2());
        SetActivateMapHereIcon(false);
        playListWorldsController.ChangeActiveHereIcon(cell);
        var ring = (RectTransform)playListWorldsController.Transform;
        // Moves and grows the ring together; ResetModes puts both back at the next opening.
        Motion.To(() => ring.AnchoredPosition, value => ring.AnchoredPosition = value, SwallowPosition, SwallowTime).With(Ease.OutQuad).On(ring.SceneObject);
        ring.ScaleTo(SwallowScale, SwallowTime).With(Ease.OutQuad);
        playListWorldsController.Transition(area.id);
    }

    /// <summary>The map closes when the new area stands, and also when that could not be built.</summary>
    private void ChangeArea(AreaTransitioner.TransitionType transition, int areaId, Vector2 position)
    {
        // Nothing stays before the cover.
        uiRoot.FadeTo(0, HereTime).After(transition == AreaTransitioner.TransitionType.Velmo ? 2 * SwallowTime : HereTime);
        // OnFinishStartAnimation stopped the area layer, so it has to run again before it can
        // change areas.
        layerArea!.Play();
        // The end is reported by this event or by the callback below; whichever comes first closes
        // the map.
        layerArea.AreaController.OnInstantiateArea += OnFinishAreaChangeFadeOut;
        layerArea.AreaController.ChangeArea(transition, areaId, position, true, OnFinishAreaChangeFadeOut);
    }

    private void OnFinishAreaChangeFadeOut()
    {
        layerArea!.AreaController.OnInstantiateArea -= OnFinishAreaChangeFadeOut;
        // A second report finds the interface already hidden and stops here, so the screen goes
        // back only once.
        if (!uiRoot.SceneObject.ActiveSelf) return;
        uiRoot.SceneObject.SetActive(false);
        Close();
    }
}

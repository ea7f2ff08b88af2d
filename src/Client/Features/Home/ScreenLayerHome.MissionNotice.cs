namespace Velmo;

/// <content>The next of a newcomer's first steps.</content>
public sealed partial class ScreenLayerHome
{
    [Part] private readonly HomeMissionNoti missionNoti = null!;
    private bool hadDialog;

    /// <summary>Leads to where it is done, unless there is something to know first.</summary>
    public void OnClickMittionNoti()
    {
        if (missionNoti.Data is not { } step || MissionWay.Of(step.Type) is not { IsOpen: true } way) return;
        if (way.Hint is null) way.Go();
        else Manager.Show2ButtonDialog<BeginnerMissionDetailDialog>()?.Setup(step);
    }

    /// <summary>For whoever shows something in its place.</summary>
    public void HideMissionNotiTemporary() => missionNoti.SetDefaultPosition();

    public void ShowMissionNoti()
    {
        if (missionNoti.SceneObject.ActiveSelf && MissionUtility.HasBeginnerMissions()) missionNoti.FadeIn();
    }

    /// <summary>What was done in a window over home, such as setting a password, counts as soon as that has closed.</summary>
    protected override void OnUpdate()
    {
        hadDialog |= Manager.HasDialog();
        if (!hadDialog || !IsCalm) return;
        hadDialog = false;
        ScreenLayerInsertNoti.Tell();
        if (FindNextStep()?.Sentence == missionNoti.Data?.Sentence) return;
        SetupMissionNoti();
        ShowMissionNoti();
    }

    private static BeginnerMissionCell.ViewData? FindNextStep() => MissionUtility.HasBeginnerMissions() ? MissionUtility.GetUserBeginnerMissions().FirstOrDefault() : null;

    private void SetupMissionNoti()
    {
        BeginnerMissionCell.ViewData? next = FindNextStep();
        missionNoti.SceneObject.SetActive(next is not null);
        if (next is null) return;
        missionNoti.SetMission(next);
        GameObjectUtility.DestroyInTransform(missionNoti.ThumbnailRoot);
        if (next.Boxes is [.., { } last]) UserResourceFactory.CreateThumbnails(last, missionNoti.ThumbnailRoot, UIPartsThumbnail.Size.M);
        missionNoti.SetDefaultPosition();
        missionNoti.SetCallBack();
    }
}

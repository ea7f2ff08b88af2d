namespace Velmo;

/// <summary>The second page of that result: who has shone.</summary>
public sealed class MultiLiveMembersPage : MultiLiveResultPage
{
    private const float SummaryTime = 4;

    protected override void OnPartyReady()
    {
        base.OnPartyReady();
        SystemUtility.DelayCall(this, () => ScreenManager.Instance.SceneObject.GetComponentsInChildren<ScreenLiveResultScoreSummaryBase>().First().OnClick(), SummaryTime);
    }
}

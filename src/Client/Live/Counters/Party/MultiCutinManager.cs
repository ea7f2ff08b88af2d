using Velmo.Multiplay;

namespace Velmo;

/// <summary>Names the member of the party who is praised or whose skill fires. Some praises bring two cards along.</summary>
public sealed class MultiCutinManager : Component
{
    /// <summary>Seconds for which the word of a fever stands in the place of notices. The newest one waits for it.</summary>
    private const double FeverWord = 2.5;

    /// <summary>Nobody has read a notice that was taken away so soon.</summary>
    private const double Glance = 0.5;

    [Part] private readonly CutinView cutinView = null!;
    [Part] private readonly MultiSkillTextView skillView = null!;
    [Part] private readonly MultiPraiseTextView praiseView = null!;

    private readonly Dictionary<string, Queue<CutinData>> outstandingCutinDict = [];
    private CutinData[] cutins = [];
    private Action? newest;
    private double quietUntil, shownAt;
    private bool isWaiting;

    /// <param name="isEnableCutIn">The player may have turned them off; then nothing is loaded.</param>
    public void Setup(MultiLiveBootData bootData, bool isEnableCutIn)
    {
        cutins = isEnableCutIn ? bootData.LiveEventData.Cutins : [];
        cutinView.Setup(bootData.BundleBuildData.CutinDelayTime / 1000f);
        skillView.Setup(bootData);
        praiseView.Setup(bootData);
    }

    public void Load()
    {
        if (cutins.Length > 0) cutinView.Load(cutins);
        skillView.Load();
        praiseView.Load();
        Clear();
    }

    /// <summary>Everybody shall read that a fever begins.</summary>
    public void MakeRoomForFever()
    {
        Hide();
        quietUntil = Time.Now + FeverWord;
        isWaiting |= newest is not null && Time.Now - shownAt < Glance;
    }

    /// <param name="score">What everybody gets.</param>
    public void PlayOutstanding(in MultiLivePartyMember member, int score)
    {
        int seat = member.Index;
        CutinData? cutin = outstandingCutinDict.GetValueOrDefault(member.UserId ?? "")?.TryDequeue(out CutinData? next) is true ? next : null;
        Announce(() =>
        {
            Hide();
            praiseView.Execute(seat, score);
            if (cutin is not null) cutinView.Execute(cutin);
        });
    }

    public void PlaySkill(SkillData skill) => Announce(() =>
    {
        skillView.Clear();
        praiseView.Clear();
        skillView.Execute(skill);
    });

    public void Clear()
    {
        Hide();
        (newest, isWaiting, quietUntil) = (null, false, 0);
        outstandingCutinDict.Clear();
        foreach (IGrouping<string, CutinData> ofMember in cutins.GroupBy(static cutin => cutin.UserId)) outstandingCutinDict[ofMember.Key] = new(ofMember);
    }

    protected override void OnUpdate()
    {
        if (isWaiting && Time.Now >= quietUntil) ShowNewest();
    }

    private void Announce(Action notice)
    {
        (newest, isWaiting) = (notice, true);
        if (Time.Now >= quietUntil) ShowNewest();
    }

    private void ShowNewest()
    {
        (isWaiting, shownAt) = (false, Time.Now);
        newest!();
    }

    private void Hide()
    {
        cutinView.Clear();
        skillView.Clear();
        praiseView.Clear();
    }
}

using Velmo.Multiplay;

namespace Velmo;

/// <summary>Names the member of the party who is praised or whose skill fires. Some praises bring two cards along.</summary>
public sealed class MultiCutinManager : Component
{
    /// <summary>Seconds for which the word of a fever stands in the place of notices.</summary>
    private const double FeverWord = 2.5;

    [Part] private readonly CutinView cutinView = null!;
    [Part] private readonly MultiSkillTextView skillView = null!;
    [Part] private readonly MultiPraiseTextView praiseView = null!;

    private readonly Dictionary<string, Queue<CutinData>> outstandingCutinDict = [];
    private CutinData[] cutins = [];
    private double quietUntil;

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
    }

    /// <param name="score">What everybody gets.</param>
    public void PlayOutstanding(in MultiLivePartyMember member, int score)
    {
        if (Time.Now < quietUntil) return;
        Hide();
        praiseView.Execute(member.Index, score);
        if (outstandingCutinDict.TryGetValue(member.UserId ?? "", out Queue<CutinData>? left) && left.TryDequeue(out CutinData? cutin)) cutinView.Execute(cutin);
    }

    public void PlaySkill(SkillData skill)
    {
        if (Time.Now < quietUntil) return;
        skillView.Clear();
        praiseView.Clear();
        skillView.Execute(skill);
    }

    public void Clear()
    {
        Hide();
        quietUntil = 0;
        outstandingCutinDict.Clear();
        foreach (IGrouping<string, CutinData> ofMember in cutins.GroupBy(static cutin => cutin.UserId)) outstandingCutinDict[ofMember.Key] = new(ofMember);
    }

    private void Hide()
    {
        cutinView.Clear();
        skillView.Clear();
        praiseView.Clear();
    }
}

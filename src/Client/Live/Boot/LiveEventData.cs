using Velmo.Multiplay;

namespace Velmo;

/// <summary>What the server drew for a live, in the order in which it comes.</summary>
public sealed class LiveEventData
{
    public LiveEventData()
    {
    }

    /// <summary>A card that the player lacks is left out.</summary>
    public LiveEventData(IngameLotterySkill[] skills, IngameComboCutin[] comboCutins)
    {
        Skills = [.. skills.Select(static skill => SkillData.Create(skill)).OfType<SkillData>()];
        // Equals come in another order in every live.
        Cutins =
        [
            .. comboCutins.Select(CutinData.CreateComboCutinData).OfType<CutinData>()
                .Select(static cutin => (Cutin: cutin, Key: RandomNumbers.General.Range(0, int.MaxValue)))
                .OrderByDescending(static it => it.Cutin.Master.priority).ThenBy(static it => it.Key).Select(static it => it.Cutin),
        ];
    }

    /// <summary>What a party brings: a skill of each member, and the praise that the server drew for each seat.</summary>
    public LiveEventData(MultiLivePartyMember[] members)
    {
        MultiLivePartyMember[] party = [.. members.Where(static member => member.ActorNum != -1)];
        UserMultiIngameCutins? cutins = UserDataManager.Instance.GetUserMultiIngameCutins();
        Skills = [.. party.Select(static member => SkillData.Create(member)).OfType<SkillData>()];
        Cutins =
        [
            .. new[] { cutins?.user1Cutins, cutins?.user2Cutins, cutins?.user3Cutins, cutins?.user4Cutins, cutins?.user5Cutins }
                .SelectMany(static seat => seat ?? []).Select(cutin => CutinData.CreateOutstandingCutinData(cutin, party)).OfType<CutinData>(),
        ];
    }

    public SkillData[] Skills { get; set; } = [];

    public CutinData[] Cutins { get; set; } = [];
}

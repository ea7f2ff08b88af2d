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

    public SkillData[] Skills { get; set; } = [];

    public CutinData[] Cutins { get; set; } = [];
}

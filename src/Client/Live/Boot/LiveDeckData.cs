namespace Velmo;

/// <summary>The deck that plays.</summary>
public sealed class LiveDeckData
{
    /// <summary>In the order of the slots; an empty slot is none.</summary>
    public LiveDeckMember?[] Members { get; set; } = [];

    /// <summary>In the order of their places on the stage, without empty slots.</summary>
    public LiveDeckMember[] FormationMembers { get; private set; } = [];

    /// <summary>With all that strengthens the deck. Scores grow with it.</summary>
    public int TotalPowerIncludeBuff { get; set; }

    /// <param name="formationIndexes">The place of each slot; with another length than the deck everyone stands in the order of the slots.</param>
    public void AttachFormationInfo(int[] formationIndexes)
    {
        for (int i = 0; i < Members.Length; i++)
            if (Members[i] is { } member) member.FormationIndex = formationIndexes.Length == Members.Length ? formationIndexes[i] : i;
        FormationMembers = [.. Members.OfType<LiveDeckMember>().OrderBy(static member => member.FormationIndex)];
    }
}

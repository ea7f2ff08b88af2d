namespace Velmo;

/// <summary>Who dances on the stage of a live, in the order of their places. Five at most.</summary>
public sealed class LiveModelData
{
    private const int MaxMembers = 5;

    public LiveModelData(LiveDeckData deckData) => Members = Create(deckData.FormationMembers.Length, i =>
    {
        LiveDeckMember member = deckData.FormationMembers[i];
        return new LiveCharacterModelData(member.MasterCharacter!.id, member.CardId);
    });

    /// <summary>A song's own cast.</summary>
    public LiveModelData(MasterMusicDanceMembers members)
    {
        List<int> characters = DeckUtility.GetOriginalMvCharacterIds(members);
        List<string> units = DeckUtility.GetOriginalMvCharacterUnitNames(members);
        Members = Create(characters.Count, i => new LiveCharacterModelData(characters[i], units[i]));
    }

    public LiveModelData(LiveCharacterModelData[] modelDatas) => Members = Create(modelDatas.Length, i => modelDatas[i]);

    public LiveCharacterModelData[] Members { get; }

    /// <summary>What has to be on the machine before the stage can be built.</summary>
    public HashSet<string> AssetBundleNameLists => [.. Members.SelectMany(static member => member.GetAssetBundleNames())];

    /// <summary>Gives someone a place. Whoever stood there takes the place that is free thereby, so that nobody dances twice.</summary>
    public void Cast(LiveCharacterModelData dancer, int position)
    {
        if (position < 0 || position >= Members.Length) return;
        int former = Array.FindIndex(Members, member => member.Character?.id == dancer.Character?.id);
        if (former >= 0) Members[former] = Members[position];
        Members[position] = dancer;
    }

    /// <summary>With a fault in the data the stage still gets as many dancers.</summary>
    private static LiveCharacterModelData[] Create(int count, Func<int, LiveCharacterModelData> create)
    {
        int[] places = [.. Enumerable.Range(0, Math.Min(count, MaxMembers))];
        try
        {
            return Array.ConvertAll(places, i => create(i));
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            return Array.ConvertAll(places, static _ => new LiveCharacterModelData(1, 1));
        }
    }
}

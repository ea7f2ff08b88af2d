namespace Velmo;

/// <summary>What a card list was last filtered and sorted by.</summary>
[MessagePackObject(true)]
public sealed class SortFilterSettingData
{
    public FilterUnit FilterUnit { get; set; }
    public FilterAttribute FilterAttribute { get; set; }
    public FilterEpisode FilterEpisode { get; set; }
    public SortKey SortKey { get; set; }

    [IgnoreMember]
    public bool SortOrderByAsc { get; set; }
}

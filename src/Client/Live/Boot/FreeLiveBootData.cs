namespace Velmo;

/// <summary>A live of one's own choice.</summary>
public class FreeLiveBootData : LiveBootDataBase
{
    /// <summary>Each deck member's place on the stage.</summary>
    public int[] DeckFormationIndexes { get; set; } = [];
}

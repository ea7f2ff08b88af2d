/*
 * Holds the choice only as the index of the selected toggle, cast to and from MusicVideoSortKey;
 * Sort and TextKey both read it afresh.
 */
namespace Velmo;

/// <summary>Chooses the order of the music videos.</summary>
public sealed class MusicVideoSortDialog : Common2ButtonDialog
{
    [Part] private readonly CustomIndexToggleGroup sortGroup = null!;

    public MusicVideoSortKey Sort => (MusicVideoSortKey)sortGroup.SelectedIndex;

    public string TextKey => Sort == MusicVideoSortKey.DeliveryOrder ? "WORD_PUBLISHED_ORDER" : "WORD_DEFAULT";

    public void Setup(MusicVideoSortKey key) => sortGroup.SelectedIndex = (int)key;
}

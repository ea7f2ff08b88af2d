/*
 * Drives one list by buttons: makes it, adds to it, and keeps and restores where it was scrolled
 * to, by position or by first index. The kept values stay at their defaults until one of the Get
 * methods has run.
 */
namespace Velmo;

/// <summary>Does everything to a list that screens do to theirs.</summary>
[Scene("A list by buttons: dataNum=1000, addDataNum=10")]
public sealed class UIComponentController : SceneEntryPoint
{
    [Part] private readonly ListView listView = null!;
    private ScrollPosition contentPos;
    private int contentFirstIndex;

    public int DataNum { get; set; } = 1000;

    public int AddDataNum { get; set; } = 10;

    public void Create() => listView.CreateViewItem(DataNum);

    public void GetContent() => contentPos = listView.GetContentPosition();

    public void SetContent() => listView.SetContentPosition(contentPos);

    public void CreateAndSetContent()
    {
        // The position is set before the list is made anew, not after it.
        SetContent();
        Create();
    }

    public void GetContentIndex() => contentFirstIndex = listView.GetContentFirstIndex();

    public void SetContentIndex() => listView.SetContentFirstIndex(contentFirstIndex);

    public void CreateAndSetContentIndex()
    {
        SetContentIndex();
        Create();
    }

    public void AddData() => listView.AddViewItem(AddDataNum);

    protected override void OnFirstFrame()
    {
        // Set before Create, which needs it to fill cells. Numbers begin at one: index 0 reads
        // "Entry 1".
        listView.OnCreateCell = static (cell, index) => ((AssetViewerSoundCell)cell).Setup(new AssetEntry($"Entry {index + 1}"));
        Create();
    }
}

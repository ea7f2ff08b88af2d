/*
 * Holds one cell of data for each thing on offer and keeps the chosen numbers in those cells. Show
 * replaces the cells together with the PracticeAmounts that reckons on them, and the number cells
 * on screen ask it for their maximum. A change by hand, Clear and ChooseBest all end in OnChange,
 * after which the owner reads Exp, Count and Costs anew.
 */
namespace Velmo;

/// <summary>The things that a card can learn from, and how many of each are to be spent.</summary>
public sealed class PracticeItemList : Component
{
    [Part] private readonly ListView listView = null!;
    [Part] private readonly SceneObject noneItemDisplay = null!;
    private UIPartsSelectNumberItemCell.ViewData[] cells = [];
    private PracticeAmounts amounts = new([], 0);

    public Action? OnChange { get; set; }

    public int Exp => amounts.Exp;

    public int Count => amounts.Count;

    /// <summary>What is to be spent.</summary>
    public UserResource[] Costs =>
    [
        .. cells.Where(static cell => cell.ItemSelectNum > 0)
            .Select(static cell => new UserResource(cell.ItemId, cell.UserResource!.resourceType, 0, cell.ItemSelectNum)),
    ];

    /// <param name="exp">What one of them teaches.</param>
    public static UIPartsSelectNumberItemCell.ViewData ItemOf(string type, int id, string? name, int quantity, int exp) =>
        new(id, quantity, name ?? "", exp, 0, showUnderLine: true) { UserResource = new UserResource(id, type, 1, quantity) };

    /// <param name="need">The experience that is missing to the highest level.</param>
    public void Show(IEnumerable<UIPartsSelectNumberItemCell.ViewData> items, int need)
    {
        // Copied into an array once, because a query would make new cells at each pass, while the
        // list and the amounts must share the same ones.
        cells = [.. items];
        amounts = new PracticeAmounts(cells, need);
        listView.Fill(cells, static (UIPartsSelectNumberItemCell cell, UIPartsSelectNumberItemCell.ViewData item) => cell.Setup(item));
        listView.SetContentFirstIndex(0);
        noneItemDisplay.SetActive(cells.Length == 0);
    }

    public void Clear()
    {
        amounts.Clear();
        UpdateCells();
    }

    public void ChooseBest()
    {
        amounts.ChooseBest();
        UpdateCells();
    }

    protected override void OnCreated() => listView.OnInstantiate = item =>
    {
        var cell = (UIPartsSelectNumberItemCell)item;
        // Looks up the field at each call, so cells made earlier follow the amounts that a later
        // Show puts in.
        cell.OnGetItemSelectNumMax = data => amounts.MostOf(data);
        cell.OnChangeSelectedItem = () => OnChange?.Invoke();
    };

    private void UpdateCells()
    {
        listView.OnExcuteAllCell(static (cell, _) => ((UIPartsSelectNumberItemCell)cell).UpdateItemSelectNumDisplay());
        OnChange?.Invoke();
    }
}

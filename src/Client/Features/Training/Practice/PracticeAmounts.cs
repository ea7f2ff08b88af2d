namespace Velmo;

/// <summary>How many of each thing are worth spending on a card. Cells of one and the same thing share what there is of it.</summary>
/// <param name="need">The experience that is missing to the highest level.</param>
public sealed class PracticeAmounts(IReadOnlyList<UIPartsSelectNumberItemCell.ViewData> cells, int need)
{
    public int Exp => cells.Sum(ExpOf);

    public int Count => cells.Sum(static cell => cell.ItemSelectNum);

    /// <summary>Nothing is offered that the card could not use; what was chosen already stays.</summary>
    public int MostOf(UIPartsSelectNumberItemCell.ViewData cell)
    {
        int missing = need - (Exp - ExpOf(cell));
        return Math.Max(cell.ItemSelectNum, Math.Clamp(CountFor(missing, cell), 0, LeftFor(cell)));
    }

    public void Clear()
    {
        foreach (UIPartsSelectNumberItemCell.ViewData cell in cells) cell.ItemSelectNum = 0;
    }

    /// <summary>Reaches the highest level with the small things first, then takes back what was too much.</summary>
    public void ChooseBest()
    {
        Clear();
        int missing = need;
        foreach (UIPartsSelectNumberItemCell.ViewData cell in cells.OrderBy(static cell => cell.ItemValue))
        {
            if (missing < 1) break;
            cell.ItemSelectNum = Math.Min(CountFor(missing, cell), LeftFor(cell));
            missing -= ExpOf(cell);
        }

        int surplus = -missing;
        foreach (UIPartsSelectNumberItemCell.ViewData cell in cells.OrderByDescending(static cell => cell.ItemValue))
        {
            // Something always remains over, so that rounding can never leave the card short of its level.
            while (cell.ItemSelectNum > 0 && surplus - cell.ItemValue >= 1)
            {
                cell.ItemSelectNum--;
                surplus -= cell.ItemValue;
            }
        }
    }

    private static int ExpOf(UIPartsSelectNumberItemCell.ViewData cell) => cell.ItemSelectNum * cell.ItemValue;

    private static int CountFor(int exp, UIPartsSelectNumberItemCell.ViewData cell) =>
        exp <= 0 || cell.ItemValue <= 0 ? 0 : (int)(((long)exp + cell.ItemValue - 1) / cell.ItemValue);

    private int LeftFor(UIPartsSelectNumberItemCell.ViewData cell) =>
        cell.ItemNum - cells.Where(other => other != cell && other.ItemId == cell.ItemId).Sum(static other => other.ItemSelectNum);
}

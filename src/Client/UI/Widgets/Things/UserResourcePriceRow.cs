/*
 * Rebuilds a row of price cells with a plus between neighbours, fits its width to their number,
 * and reports whether each cost is covered.
 */
namespace Velmo.UI;

/// <summary>All that something costs, side by side.</summary>
public sealed class UserResourcePriceRow : Component
{
    public const float CELL_WIDTH = 180;

    private const int Places = 5;
    private const float EmptyWidth = 90, Edges = 48;

    [Part] private readonly HorizontalLayout itemLayout = null!;

    /// <summary>Whether the player can pay all of it.</summary>
    public bool Setup(IEnumerable<UserResource> costs)
    {
        GameObjectUtility.DestroyInTransform(itemLayout.Transform);
        int count = 0;
        bool isCovered = true;
        foreach (UserResource cost in costs)
        {
            if (count > 0) Templates.Create("UserResourcePricePlus", itemLayout.SceneObject);
            var cell = Templates.Create<UserResourcePriceCell>(itemLayout.SceneObject);
            cell.Setup(cost);
            // Does not stop at the first cost that is lacking, since each one still needs its
            // cell.
            isCovered &= cell.IsValid;
            count++;
        }

        // Few things stand further apart than many.
        float free = Math.Max(0, Places - count) * EmptyWidth;
        // Two costs leave 270 free: spacing 67.5, width 360 + 270 + 48 = 678. From five on nothing
        // is free. Max keeps an empty row from dividing by zero.
        itemLayout.Spacing = free / Math.Max(1, count) / 2;
        var row = (RectTransform)Transform;
        row.Size = row.Size with { X = count * CELL_WIDTH + free + Edges };
        return isCovered;
    }
}

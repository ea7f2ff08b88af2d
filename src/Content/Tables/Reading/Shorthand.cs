/*
 * Spreads the cells of "box" and "pays", which TableReader hands to Fill, over the real fields of
 * a row. A box cell becomes an entry in Boxes and the row keeps its number; a price is split into
 * type, id and quantity. TableReader turns a FormatException from here into a fault at that cell.
 */
using System.Reflection;

namespace Velmo.Content;

/// <summary>Columns that stand for several fields of a row.</summary>
internal static class Shorthand
{
    /// <param name="place">Of the cell, for faults in what it holds.</param>
    /// <exception cref="FormatException">The text is no amount, or the row has no place for one.</exception>
    public static void Fill(object row, string column, string text, Boxes boxes, Origins origins, string place)
    {
        if (column == "box")
        {
            foreach (ResourceBoxDetail detail in PutIntoBox(row, Amount.ParseAll(text), boxes).details!) origins.AddCell(detail, place);
        }
        else Pay(row, Amount.Parse(text));
    }

    private static MasterResourceBox PutIntoBox(object row, Amount[] contents, Boxes boxes)
    {
        // Throws before Boxes is touched, so a row that can't name a box leaves none behind.
        string purpose = Boxes.PurposeOf(row.GetType()) ?? throw new FormatException($"{row.GetType().Name} names no box");
        int id = boxes.Add(purpose, contents);
        if (row.GetType().GetField("rewardResourceBoxIds") is { } list) list.SetValue(row, new[] { id });
        else (row.GetType().GetField("resourceBoxId") ?? row.GetType().GetField("completeStageResourceBoxId"))!.SetValue(row, id);
        return boxes.Find(purpose, id);
    }

    private static void Pay(object row, Amount amount)
    {
        Set(row, amount.Type, "resourceType", "costResourceType");
        Set(row, amount.Id, "resourceId", "costResourceId");
        Set(row, amount.Quantity, "quantity", "resourceQuantity", "costResourceQuantity");
    }

    private static void Set(object row, object value, params string[] names)
    {
        // The first name that the row has wins: with both resourceId and costResourceId, the value
        // goes to resourceId.
        FieldInfo field = names.Select(row.GetType().GetField).FirstOrDefault(field => field is not null)
            ?? throw new FormatException($"{row.GetType().Name} pays nothing");
        field.SetValue(row, value);
    }
}

using System.Collections;
using System.Reflection;

namespace Velmo.Content;

/// <summary>
/// Fills in what follows from the place of a row and would be tiresome to write: "id" and "seq" count from 1, and rows within a row carry the
/// keys of the one that holds them.
/// </summary>
internal static class RowNumbers
{
    private static readonly string[] Keys =
        ["unit", "chapterNo", "cardId", "cardRarity", "masterRank", "musicId", "beginnerMissionType", "normalMissionType"];

    public static void Fill(IList rows, IReadOnlyCollection<string> columns) => Fill(rows, columns, "", null, []);

    private static void Fill(IList rows, IReadOnlyCollection<string> columns, string path, object? parent, Dictionary<string, int> ids)
    {
        for (int i = 0; i < rows.Count; i++)
        {
            object row = rows[i]!;
            foreach (FieldInfo field in row.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            {
                if (columns.Contains(path + field.Name)) continue;
                if (field.Name == "id" && field.FieldType == typeof(int)) field.SetValue(row, ids[path] = ids.GetValueOrDefault(path) + 1);
                else if (field.Name == "seq" && field.FieldType == typeof(int)) field.SetValue(row, i + 1);
                else if (parent is not null && Inherit(field, parent) is { } value) field.SetValue(row, value);
            }

            foreach (FieldInfo field in row.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            {
                if (!columns.Any(column => column.StartsWith($"{path}{field.Name}.", StringComparison.Ordinal))) continue;
                object? inner = field.GetValue(row);
                if (inner is not null) Fill(inner as IList ?? new[] { inner }, columns, $"{path}{field.Name}.", row, ids);
            }
        }
    }

    /// <summary>"gachaId" in a row of a MasterGacha is that one's id; "missionId" that of any mission; other keys are taken over.</summary>
    private static object? Inherit(FieldInfo field, object parent)
    {
        string owner = parent.GetType().Name.Replace("Master", "");
        bool isOwner = field.Name.Equals($"{owner}Id", StringComparison.OrdinalIgnoreCase)
            || (field.Name == "missionId" && owner.EndsWith("Mission", StringComparison.Ordinal));
        if (!isOwner && !Array.Exists(Keys, key => key == field.Name)) return null;
        FieldInfo? source = parent.GetType().GetField(isOwner ? "id" : field.Name);
        return source?.FieldType == field.FieldType ? source.GetValue(parent) : null;
    }
}

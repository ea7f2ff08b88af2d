using System.Collections;
using System.Reflection;

namespace Velmo.Content;

/// <summary>
/// Finds slips in columns whose words the record names as constants, or which are called like an enumeration. Where most rows speak in
/// these words, all must. One that ends with "_" is a beginning.
/// </summary>
internal static class Vocabulary
{
    private static readonly Dictionary<string, string[]> Enumerations = typeof(MaserDataAll).Assembly.GetTypes()
        .Where(type => type.IsEnum).DistinctBy(type => type.Name, StringComparer.OrdinalIgnoreCase)
        .ToDictionary(type => type.Name, Enum.GetNames, StringComparer.OrdinalIgnoreCase);

    /// <summary>What missions count, whoever they are for.</summary>
    private static readonly string[] Deeds =
        [.. ConstantsOf(typeof(MasterNormalMission)), .. ConstantsOf(typeof(MasterBeginnerMission)), .. Enum.GetNames<HonorMissionType>()];

    public static IEnumerable<(object Row, string Column, string Text)> Unknown(IList rows)
    {
        if (rows.Count == 0) yield break;
        FieldInfo[] fields = [.. rows[0]!.GetType().GetFields().Where(field => field.FieldType == typeof(string))];
        string[] constants = ConstantsOf(rows[0]!.GetType());
        foreach (FieldInfo column in fields.Where(field => !field.IsLiteral))
        {
            string[] words = [.. constants, .. Enumerations.GetValueOrDefault(column.Name, []), .. column.Name is "beginnerMissionType" or "normalMissionType" ? Deeds : []];
            (object Row, string Text)[] filled =
                [.. rows.Cast<object>().Select(row => (Row: row, Text: column.GetValue(row) as string ?? "")).Where(cell => cell.Text.Length > 0)];
            (object Row, string Text)[] strange = Array.FindAll(filled, cell => !Array.Exists(words, word => IsMeant(word, cell.Text)));
            if (strange.Length * 2 > filled.Length) continue;
            foreach ((object row, string text) in strange) yield return (row, column.Name, text);
        }
    }

    private static bool IsMeant(string word, string text) => word.EndsWith('_') ? text.StartsWith(word, StringComparison.Ordinal) : text == word;

    private static string[] ConstantsOf(Type row) =>
        [.. row.GetFields().Where(static field => field.IsLiteral && field.FieldType == typeof(string)).Select(static field => (string)field.GetRawConstantValue()!)];
}

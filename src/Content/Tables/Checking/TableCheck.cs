/*
 * Tests the filled tables for broken references and doubled keys and adds what it finds to the
 * shared Faults. Run goes table by table: keys and vocabulary are judged over all rows of a table,
 * then CheckRow descends into each row and tests links, resources and boxes. Ids are collected
 * once, at construction, so the tables must be filled before a TableCheck is made. PlayerCheck
 * calls only CheckRow, on the rows of players, so a rule added there holds for them too.
 */
using System.Collections;
using System.Reflection;
using Kt;

namespace Velmo.Content;

/// <summary>
/// Looks at every row of every table for what would go wrong in silence: ids that point nowhere, unknown words, keys that come twice.
/// </summary>
internal sealed class TableCheck(MaserDataAll tables, Origins origins, Faults faults)
{
    /// <summary>
    /// Maps a table's name to the ids in it. Tables whose rows have no id field are left out, and
    /// looking one up would throw; a missing table gets an empty set, so links to it end as faults.
    /// </summary>
    private readonly Dictionary<string, HashSet<int>> ids = typeof(MaserDataAll).GetFields()
        .Where(table => table.FieldType.GetElementType()!.GetField("id") is not null)
        .ToDictionary(table => table.Name, table => IdsOf((IList?)table.GetValue(tables)));

    public void Run()
    {
        foreach (FieldInfo table in typeof(MaserDataAll).GetFields())
        {
            // The other tables are still looked at, so that one run names more than the first
            // fault.
            if (table.GetValue(tables) is not IList rows)
            {
                faults.Add($"table {table.Name}", "it is missing");
                continue;
            }

            CheckKeys(table.Name, rows);
            // Needs the whole table, since a column is held to its words only while at most half
            // of its filled cells stray: of 10, 5 strange ones are reported, but 6 make the column
            // pass as free text.
            foreach ((object row, string column, string text) in Vocabulary.Unknown(rows))
                faults.Add(origins.Of(row, table.Name, column), $"there is no \"{text}\"");
            foreach (object row in rows) CheckRow(row, table.Name);
        }

        foreach (string fault in NewPlayer.FaultsIn(tables)) faults.Add("new players", fault);

        // The last word has the game itself.
        if (faults.Count == 0) Index();
    }

    /// <summary>Looks at one row, and at all that it holds.</summary>
    public void CheckRow(object row, string table)
    {
        // The table name only labels rows whose origin is unknown, which is why PlayerCheck can
        // pass a file name.
        foreach ((string column, string text) in Words.Unknown(row)) faults.Add(origins.Of(row, table, column), $"there is no \"{text}\"");
        foreach (FieldInfo field in row.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            object? value = field.GetValue(row);
            foreach (string slip in HouseStyle.SlipsIn(value as string ?? "")) faults.Add(origins.Of(row, table, field.Name), slip);
            // A number counts as an id only where Links names a target table for the field.
            if (value is int or int[] && Links.TargetOf(row, field.Name) is { } target) CheckLink(row, table, field.Name, value, target);
            if (value is UserResource resource) CheckResource(row, table, field.Name, resource.resourceType, resource.resourceId);
            else if (value is IList list && field.FieldType != typeof(int[]) && field.FieldType != typeof(string[]))
            {
                foreach (object inner in list)
                {
                    if (inner is UserResource one) CheckResource(row, table, field.Name, one.resourceType, one.resourceId);
                    else CheckRow(inner, table);
                }
            }
            else if (value is not null and not string && !field.FieldType.IsValueType) CheckRow(value, table);
        }

        // A resource may also lie in two loose fields. Without a type there is nothing to check; a
        // missing id counts as 0. Faults name the type's column, even when the id is wrong.
        foreach ((string kind, string id) in (ReadOnlySpan<(string, string)>)[("resourceType", "resourceId"), ("costResourceType", "costResourceId")])
        {
            if (row.GetType().GetField(kind)?.GetValue(row) is string type)
                CheckResource(row, table, kind, type, row.GetType().GetField(id)?.GetValue(row) as int? ?? 0);
        }

        CheckBoxes(row, table);
    }

    private static HashSet<int> IdsOf(IList? rows) =>
    [
        .. (rows ?? Array.Empty<object>()).Cast<object>().Select(row => (int)row.GetType().GetField("id")!.GetValue(row)!),
    ];

    private void CheckKeys(string table, IList rows)
    {
        // The columns of a key must be unique together, and each key of a table is counted on its
        // own.
        foreach (string[] key in Keys.Of(table, rows))
        {
            var seen = new Dictionary<string, object>();
            foreach (object row in rows)
            {
                object?[] values = [.. key.Select(column => row.GetType().GetField(column)!.GetValue(row))];
                string text = string.Join(", ", values);
                // 0 is empty only in a key that starts with "id". Empty keys never enter the
                // dictionary, so they aren't also called doubles. When two rows share "3, 1", the
                // later one is reported.
                if (Array.Exists(values, value => value is null or "") || (key[0] == "id" && values[0] is 0))
                    faults.Add(origins.Of(row, table, key[0]), "the key is empty");
                else if (!seen.TryAdd(text, row)) faults.Add(origins.Of(row, table, key[0]), $"{text} is there twice");
            }
        }
    }

    private void CheckLink(object row, string table, string column, object value, string target)
    {
        foreach (int id in value as int[] ?? [(int)value])
        {
            // Where Links doesn't allow none, 0 is looked up like any other id.
            if (id == 0 && Links.MayBeNone(row, column)) continue;
            if (!ids[target].Contains(id)) faults.Add(origins.Of(row, table, column), $"{target} has no {id}");
        }
    }

    private void CheckResource(object row, string table, string column, string? type, int id)
    {
        // A known type with an empty target has no table to look in, so its id goes unchecked.
        if (!Links.Resources.TryGetValue(type ?? "", out string? target))
            faults.Add(origins.Of(row, table, column), $"there is no resource \"{type}\"");
        else if (target.Length > 0 && !ids[target].Contains(id)) faults.Add(origins.Of(row, table, column), $"{target} has no {id}");
    }

    private void CheckBoxes(object row, string table)
    {
        if (Boxes.PurposeOf(row.GetType()) is not { } purpose) return;
        foreach (string column in (string[])["resourceBoxId", "completeStageResourceBoxId", "rewardResourceBoxIds"])
        {
            object? value = row.GetType().GetField(column)?.GetValue(row);
            if (value is null) continue;
            foreach (int id in value as int[] ?? [(int)value])
            {
                // Boxes.Add counts from 1 for each purpose, so box 1 can exist several times and
                // the number alone could match a box of another purpose.
                if (!Array.Exists(tables.resourceBoxes ?? [], box => box.id == id && box.resourceBoxPurpose == purpose))
                    faults.Add(origins.Of(row, table, column), $"there is no box {id} for \"{purpose}\"");
            }
        }
    }

    /// <summary>
    /// Builds the index from tables written to bytes and read back, and drops the result: only
    /// success counts. Other exceptions than InvalidDataException pass through MasterTables.Write,
    /// which swallows them only when there are faults.
    /// </summary>
    private void Index()
    {
        try
        {
            _ = new CachedMaserDataAll(BinarySerializer.Deserialize<MaserDataAll>(BinarySerializer.Serialize(tables))!);
        }
        catch (InvalidDataException error)
        {
            faults.Add("the game's index", error.Message);
        }
    }
}

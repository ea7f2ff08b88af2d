/*
 * Turns the text lines of one table into edits on a UserDataAll by reflection. The constructor
 * finds the chain of fields leading to the named list or record, and the first line given to Read
 * fixes the columns. Each later line is split into cells and keys; for each key, Read collects the
 * holders, then drops, finds or adds rows in them, and it fills cells once the keys are done.
 * Lines must come in order through one instance, since the columns and earlier edits carry over.
 * PlayerPage catches a FormatException per line and goes on, with edits made before it left in
 * place.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Velmo;

/// <summary>One table of a <see cref="PlayerPage"/>: carries out its lines on a player's data.</summary>
internal sealed class PlayerTable
{
    private const char Separator = '|', Gone = '-';

    private readonly UserDataAll data;
    private readonly MaserDataAll tables;
    private readonly long now;
    /// <summary>
    /// The steps from UserDataAll down to the target, at least one: "userCards" is a single step, a
    /// list inside another list's rows takes more.
    /// </summary>
    private readonly FieldInfo[] road;
    private string[]? columns;

    /// <param name="kind">The name of a list or record in the player's data, however deep it lies: "userCards", "userMusicResults".</param>
    public PlayerTable(UserDataAll data, MaserDataAll tables, long now, string kind)
    {
        (this.data, this.tables, this.now) = (data, tables, now);
        road = FindRoad(typeof(UserDataAll), kind) ?? throw new FormatException($"a player has no \"{kind}\"");
    }

    private FieldInfo Rows => road[^1];

    private long UserId => data.user!.userRegistration!.userId;

    private bool IsInList => road[..^1].Any(IsList);

    /// <returns>The rows that the line has changed or added; none for the line that names the columns.</returns>
    public IReadOnlyCollection<object> Read(string line)
    {
        // Empty cells are kept so that positions still match the columns: "3||5" has three cells
        // and leaves the second column alone.
        string[] cells = line.Split(Separator, StringSplitOptions.TrimEntries);
        if (columns is null)
        {
            columns = cells;
            return [];
        }

        if (cells.Length > columns.Length) throw new FormatException($"{cells.Length} cells for {columns.Length} columns");
        // Only lists can lose rows; for a lone record a leading minus belongs to the value. "-1-3"
        // leaves the key text "1-3" and drops rows 1, 2 and 3.
        bool isGone = IsList(Rows) && cells[0].StartsWith(Gone);
        var changed = new List<object>();
        foreach (RowKey key in RowKey.Read(columns[0], isGone ? cells[0][1..] : cells[0]))
        {
            object[] holders = FindHolders(key);
            if (isGone) foreach (object holder in holders) Put(holder, RowsIn(holder, Rows).Where(row => !key.Fits(row)));
            else changed.AddRange(holders.SelectMany(holder => FindOrAdd(holder, key)));
        }

        // Removing a row that is not there is no fault, but a line meant to change something must
        // reach at least one row.
        if (!isGone && changed.Count == 0) throw new FormatException($"the player has no {columns[0]} {cells[0]}, and nothing tells where to add it");

        // A record that is there once needs no key: its first column is like all others.
        bool hasKey = IsList(Rows) || IsInList;
        // Filling waits until the keys are done, so new values cannot alter which rows a later key
        // matches. Zip stops at the shorter side, so missing last cells, like empty ones, leave
        // their fields as they were.
        foreach (object row in changed)
            foreach ((string column, string cell) in columns.Zip(cells).Skip(hasKey ? 1 : 0).Where(it => it.Second.Length > 0)) Fill(row, column, cell);
        return changed;
    }

    /// <summary>
    /// Checks a type's own fields before going down, so a name near the top wins over the same name
    /// deeper. Staying in one namespace keeps the search out of types such as string.
    /// </summary>
    private static FieldInfo[]? FindRoad(Type from, string kind)
    {
        FieldInfo[] fields = from.GetFields(BindingFlags.Public | BindingFlags.Instance);
        if (Array.Find(fields, field => field.Name == kind) is { } found) return [found];
        foreach (FieldInfo field in fields.Where(field => TypeIn(field).Namespace == from.Namespace))
            if (FindRoad(TypeIn(field), kind) is { } rest) return [field, .. rest];
        return null;
    }

    private static bool IsList(FieldInfo field) => typeof(IList).IsAssignableFrom(field.FieldType);

    private static Type TypeIn(FieldInfo field) =>
        field.FieldType.GetElementType() ?? field.FieldType.GenericTypeArguments.FirstOrDefault() ?? field.FieldType;

    private static object[] RowsIn(object holder, FieldInfo field) => field.GetValue(holder) switch
    {
        null => [],
        IList rows => [.. rows.Cast<object>()],
        var row => [row],
    };

    /// <summary>
    /// Narrows the holders step by step. A holder without the key's columns passes, because Fits
    /// ignores columns that a row lacks.
    /// </summary>
    private object[] FindHolders(RowKey key)
    {
        object[] holders = [data];
        foreach (FieldInfo step in road[..^1]) holders = [.. holders.SelectMany(holder => RowsIn(holder, step)).Where(key.Fits)];
        return holders;
    }

    /// <summary>
    /// Rows added for one key are seen by the next, so "3,3" adds a single row. A lone record that
    /// exists is returned whatever the key says.
    /// </summary>
    private object[] FindOrAdd(object holder, RowKey key)
    {
        object[] rows = RowsIn(holder, Rows);
        object[] found = IsList(Rows) ? Array.FindAll(rows, key.Fits) : rows;
        if (found.Length > 0) return found;

        // Without a word about their holders, a row would come to all of them.
        if (road[..^1].Any(step => IsList(step) && !key.Names(TypeIn(step)))) return [];
        object added = Activator.CreateInstance(TypeIn(Rows))!;
        if (!key.Mark(added, holder)) return [];
        TypeIn(Rows).GetField("userId")?.SetValue(added, UserId);
        // Numbered after the rows already there: with two rows, the new one gets 3.
        TypeIn(Rows).GetField("seq")?.SetValue(added, rows.Length + 1);
        // The object that comes back is the one stored and returned, so later fills reach the row
        // in the list.
        added = NewPlayer.Complete(added, tables, UserId, now);
        Put(holder, [.. rows, added]);
        return [added];
    }

    private void Put(object holder, IEnumerable<object> rows)
    {
        object[] all = [.. rows];
        if (!IsList(Rows))
        {
            Rows.SetValue(holder, all.FirstOrDefault());
            return;
        }

        // The field needs an array of its exact element type; an object[] could not be assigned to
        // it.
        var array = Array.CreateInstance(TypeIn(Rows), all.Length);
        all.CopyTo(array, 0);
        // The variable's static type is Array, so it reaches the list's constructor as one
        // argument. Typed as object[], it would be spread into many.
        Rows.SetValue(holder, Rows.FieldType.IsArray ? array : Activator.CreateInstance(Rows.FieldType, array));
    }

    private void Fill(object row, string column, string text)
    {
        FieldInfo field = row.GetType().GetField(column) ?? throw new FormatException($"{row.GetType().Name} has no field \"{column}\"");
        bool isTime = field.FieldType == typeof(long) || field.FieldType == typeof(ulong);
        object value = isTime ? ReadTime(text) : Cell.Read(text, field.FieldType);
        field.SetValue(row, field.FieldType == typeof(ulong) ? Convert.ToUInt64(value, CultureInfo.InvariantCulture) : value);
    }

    /// <summary>"-30d" and "+12h" count from the moment in which the player begins.</summary>
    private object ReadTime(string text)
    {
        if (text[0] is not ('+' or '-')) return Cell.Read(text, typeof(long));
        long unit = text[^1] switch
        {
            'd' => 86_400_000,
            'h' => 3_600_000,
            'm' => 60_000,
            _ => throw new FormatException($"\"{text}\" is no time: write -30d, +12h or +5m"),
        };
        // The unit is a long, so the product may exceed an int: "-30d" is -30 * 86,400,000 =
        // -2,592,000,000 milliseconds from now.
        return now + (int)Cell.Read(text[..^1], typeof(int)) * unit;
    }
}

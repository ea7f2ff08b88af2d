/*
 * Fills a whole UserDataAll, changes one field at a time through reflection, and checks that two
 * imprints then differ in exactly the kind which holds that field. FieldsBelow walks the records
 * lazily, while the test changes them.
 */
using System.Collections;
using System.Reflection;
using MessagePack;
using Velmo.Model.Tests;

namespace Velmo.Server.Tests;

public sealed class ImprintTests
{
    private readonly RecordFiller filler = new();

    /// <summary>What it overlooked would neither be stored nor told.</summary>
    [Fact]
    public void Whatever_changes_in_a_players_data_is_seen_however_deep_it_lies()
    {
        var data = (UserDataAll)filler.Fill(typeof(UserDataAll));
        Imprint before = new(), now = new();
        before.Take(data);
        string[] kinds = [.. typeof(UserDataAll).GetFields().Select(static kind => kind.Name)];
        int count = 0;
        // The walk goes on below a field only after this body is done, so the old value must be
        // back by then.
        foreach ((string path, FieldInfo field, object record) in FieldsBelow(data, ""))
        {
            object? value = field.GetValue(record);
            // A bool has just two values and is flipped. For other types the filler has to give
            // something else than before.
            field.SetValue(record, value is bool isSet ? !isSet : filler.Fill(field.FieldType));
            now.Take(data);
            field.SetValue(record, value);
            // The path ".a.b" belongs to kind "a". It stands on both sides so that a failure tells
            // which field it was.
            Assert.Equal((path, path.Split('.')[1]), (path, string.Join(' ', kinds.Where((_, i) => now.Differs(before, i)))));
            count++;
        }

        // Guards against a walk that finds next to nothing and so proves nothing.
        Assert.True(count > 500);
        now.Take(data);
        Assert.DoesNotContain(kinds, kind => now.Differs(before, Array.IndexOf(kinds, kind)));
    }

    /// <summary>All that travels lies in fields: an imprint knows nothing of properties.</summary>
    private static IEnumerable<(string Path, FieldInfo Field, object Record)> FieldsBelow(object record, string path)
    {
        Assert.DoesNotContain(record.GetType().GetProperties(), static property => property.GetCustomAttribute<IgnoreMemberAttribute>() is null);
        foreach (FieldInfo field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            yield return ($"{path}.{field.Name}", field, record);
            object value = field.GetValue(record)!;
            // A string is walked as its characters, which the next check drops. A null would
            // throw, so the filler must leave no gaps.
            foreach (object below in value as IEnumerable ?? new[] { value })
                if (below.GetType() is { IsClass: true, Namespace: nameof(Velmo) })
                    foreach (var deeper in FieldsBelow(below, $"{path}.{field.Name}")) yield return deeper;
        }
    }
}

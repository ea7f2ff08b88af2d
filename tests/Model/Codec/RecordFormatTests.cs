using System.Reflection;
using System.Runtime.CompilerServices;
using MessagePack;
using Velmo.Model.Tests.Common;

namespace Velmo.Model.Tests;

public sealed class RecordFormatTests : IDisposable
{
    private static readonly Type[] Records =
    [
        .. typeof(Endpoints).Assembly.GetTypes()
            .Where(type => type.GetCustomAttribute<MessagePackObjectAttribute>() is not null && !type.IsGenericTypeDefinition)
            .OrderBy(type => type.FullName, StringComparer.Ordinal),
    ];

    // A colour without a code is worth a line in the log, but not here.
    private readonly LogCapture log = new();

    public void Dispose() => log.Dispose();

    /// <summary>
    /// Files and servers out there speak this form: a line that changes is a new format. Whoever adds a record, or means the change, takes
    /// over the file that a failure names.
    /// </summary>
    [Fact]
    public void Records_keep_their_keys_order_and_kinds()
    {
        // An empty map gives a record with nothing set, and writing it shows every key, its place and its kind.
        string[] now = [.. Records.Select(type => $"{type.Name} {MessagePackSerializer.ConvertToJson(Wire.Encode(Wire.Decode(type, [0x80])))}")];
        string kept = Path.Join(Path.GetDirectoryName(SourceFile()), "records.txt");
        string[] before = File.Exists(kept) ? File.ReadAllLines(kept) : [];
        if (now.SequenceEqual(before)) return;

        string found = Path.Join(Path.GetTempPath(), "records.txt");
        File.WriteAllLines(found, now);
        string changes = string.Join('\n', [.. before.Except(now).Select(line => $"- {line}"), .. now.Except(before).Select(line => $"+ {line}")]);
        Assert.Fail($"Records have changed. If you mean it: cp {found} {kept}\n{changes}");
    }

    [Fact]
    public void Filled_records_come_back_whole_whatever_the_order_of_their_keys()
        => Assert.All(Records, type =>
        {
            byte[] written = Wire.Encode(new RecordFiller().Fill(type));
            Assert.Equal(written, Wire.Encode(Wire.Decode(type, Wire.Shuffled(written))));
        });

    private static string SourceFile([CallerFilePath] string path = "") => path;
}

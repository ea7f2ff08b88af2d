/*
 * Checks the logger's prefixes, its handling of braces, its hooks, its handlers for each category
 * and its filter mask with the saved file. LogUtility keeps all of this in static members, so the
 * fields take over Output and remember the mask before each test. Dispose then puts both back,
 * clears hooks and handlers and deletes the settings file; a new static setting touched here needs
 * the same care.
 */
using System.Runtime.CompilerServices;
using Kt;

namespace Velmo.Model.Tests.Common;

public sealed class LogUtilityTests : IDisposable
{
    private readonly LogCapture log = new();
    private readonly uint filter = LogUtility.CurrentFilter;

    public void Dispose()
    {
        // Also undoes an Output set by a test itself, because the capture kept the delegate from
        // before the test.
        log.Dispose();
        LogUtility.CurrentFilter = filter;
        LogUtility.OnError = null;
        LogUtility.OnException = null;
        LogUtility.logProcessMap.Clear();
        LogUtility.logProcessMapFormat.Clear();
        // Deleting a file that does not exist is no error, so tests that save nothing pass here
        // too.
        File.Delete(LogUtility.SETTING_FILE_PATH);
    }

    [Fact]
    public void An_entry_names_the_method_that_wrote_it()
    {
        // Logs an exception from inside the helper, so the prefix has to name IsDirectory and not
        // this test or a method of the logger.
        FileUtility.IsDirectory("no such path");
        Small();

        Assert.StartsWith("<color=#FF0000>[Kt.FileUtility.IsDirectory()]</color>System.IO.FileNotFoundException:", log.Lines[0].Text);
        Assert.Equal((LogChannel.Warning, $"<color=#FF8000>[{GetType().FullName}.{nameof(Small)}()]</color>so"), log.Lines[1]);
    }

    // An optimising compiler would like to merge this into its caller.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Small() => LogUtility.LogWarning("so");

    /// <summary>
    /// Without arguments the text is taken literally. With a missing argument or a lone brace
    /// string.Format would throw, so the raw format is logged in its place.
    /// </summary>
    [Theory]
    [InlineData("{0} of {1}", new object[] { 1.5, 3 }, "1.5 of 3")]
    [InlineData("{name} stands as it is", new object[0], "{name} stands as it is")]
    [InlineData("{0} and {1}", new object[] { "one" }, "{0} and {1}")]
    [InlineData("{", new object[] { "one" }, "{")]
    public void Braces_in_data_never_fail(string format, object[] args, string expected)
    {
        LogUtility.LogError(format, args);
        LogUtility.LogWarning(format, args);
        LogUtility.LogErrorNoPrefix(format, args);

        Assert.All(log.Lines, line => Assert.EndsWith(expected, line.Text));
        // The third call writes no prefix, so its whole text must match and not just its end.
        Assert.Equal(expected, log.Lines[2].Text);
    }

    [Fact]
    public void Hooks_hear_errors_and_exceptions_but_no_warnings()
    {
        var heard = new List<string>();
        LogUtility.OnError = (format, args) => heard.Add($"{format}/{args.Length}");
        LogUtility.OnException = exception => heard.Add(exception.Message);

        // A log that fails must not stop the game, and the hooks still run.
        LogUtility.Output = (_, _) => throw new IOException();
        LogUtility.LogError("error {0}", 1);
        LogUtility.LogWarning("warning");
        LogUtility.LogException(new InvalidOperationException("{broken}"));

        // OnError gets the raw format and its arguments, not the finished text. An exception
        // reaches OnException alone, and its braces are not read as a format.
        Assert.Equal(["error {0}/1", "{broken}"], heard);
    }

    [Fact]
    public void A_category_without_its_own_handler_uses_the_other_or_stays_silent()
    {
        var heard = new List<string>();
        // Live has just the handler with arguments and UI just the plain one. A plain text for
        // Live therefore arrives with an empty argument array, as "plain/0", while Area has
        // neither and its entries vanish without an error.
        LogUtility.logProcessMapFormat[LogFilterType.Live] = (_, format, args) => heard.Add($"{format}/{args.Length}");
        LogUtility.logProcessMap[LogFilterType.UI] = (_, text) => heard.Add(text);

        LogUtility.Log(LogFilterType.Live, "plain");
        LogUtility.Log(LogFilterType.Live, "format", 1, 2);
        LogUtility.Log(LogFilterType.UI, "own");
        LogUtility.Log(LogFilterType.Area, "nobody");
        LogUtility.Log(LogFilterType.Area, "nobody", 1);

        Assert.Equal(["plain/0", "format/2", "own"], heard);
    }

    /// <summary>
    /// The two files differ only in their end: 5 fits in the single byte 05, while the largest mask
    /// takes CE and four bytes.
    /// </summary>
    [Theory]
    [InlineData(uint.MaxValue, "81AA46696C74657252756C65CEFFFFFFFF")]
    [InlineData(5u, "81AA46696C74657252756C6505")]
    public void The_mask_is_saved_in_its_shortest_form_and_comes_back(uint mask, string file)
    {
        LogUtility.CurrentFilter = mask;
        LogUtility.SaveLogSettings();
        Assert.Equal(file, Convert.ToHexString(File.ReadAllBytes(LogUtility.SETTING_FILE_PATH)));

        // Sets a different mask, so that only loading can bring the saved one back.
        LogUtility.CurrentFilter = 1;
        LogUtility.LoadLogSettings();
        Assert.Equal(mask, LogUtility.CurrentFilter);
    }

    /// <summary>
    /// No file at all leaves 77 without a log entry. The last row is the start of a valid file cut
    /// short; like C0 it keeps 77 and logs one error.
    /// </summary>
    [Theory]
    [InlineData(null, 77u, 0)]
    [InlineData("80", 0u, 0)]
    [InlineData("83A16191C0AA46696C74657252756C6507A16201", 7u, 0)]
    [InlineData("C0", 77u, 1)]
    [InlineData("81AA4669", 77u, 1)]
    public void A_faulty_settings_file_keeps_the_mask(string? file, uint expected, int errors)
    {
        if (file != null) FileUtility.WriteAllBytes(LogUtility.SETTING_FILE_PATH, Convert.FromHexString(file));
        LogUtility.CurrentFilter = 77;
        LogUtility.LoadLogSettings();

        Assert.Equal(expected, LogUtility.CurrentFilter);
        Assert.Equal(errors, log.Lines.Count);
    }

    [Fact]
    public void Filters_change_several_categories_at_once()
    {
        LogUtility.RemoveFilter(LogFilterType.System | LogFilterType.Live);
        LogUtility.RemoveFilter(LogFilterType.Live);
        // FFFFFFFA lacks just the bits 1 and 4. Live is removed twice, so removal must clear bits
        // and not toggle them. The result also needs a mask that starts out full.
        Assert.Equal(0xFFFFFFFA, LogUtility.CurrentFilter);

        LogUtility.AddFilter(LogFilterType.System | LogFilterType.Live);
        Assert.Equal(0xFFFFFFFF, LogUtility.CurrentFilter);
    }
}

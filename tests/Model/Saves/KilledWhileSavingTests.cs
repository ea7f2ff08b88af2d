/*
 * Checks that killing a process in the middle of saving leaves a complete file behind. The test
 * starts this same program again with an environment variable set, and the module initializer then
 * saves in an endless loop instead of letting tests run. The parent waits for some lines of
 * output, kills the child, copies its file and loads it.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Kt;

namespace Velmo.Model.Tests.Saves;

public sealed class KilledWhileSavingTests : IDisposable
{
    private const string SaveForeverIn = "VELMO_TEST_SAVE_FOREVER_IN";
    private const int Entries = 50_000;

    private readonly string folder = Directory.CreateTempSubdirectory("velmo-killed-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_process_killed_while_it_saves_leaves_a_whole_file()
    {
        string name = TemporaryCacheDataUtility.GetFileName(typeof(UsageHistoryData));
        for (int saves = 1; saves <= 4; saves++)
        {
            var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
            start.Environment[SaveForeverIn] = folder;
            using (Process process = Process.Start(start)!)
            {
                // The child prints a line before each rewrite, so after the last awaited line it
                // is starting or doing a write. Waiting for 1 to 4 lines moves the moment of the
                // kill.
                for (int i = 0; i < saves; i++) Assert.NotNull(process.StandardOutput.ReadLine());
                process.Kill();
                // The file is copied only once the child is really gone.
                process.WaitForExit();
            }

            // Read where this process keeps its own records.
            TemporaryCacheDataUtility.CheckDirectory();
            File.Copy($"{folder}/inappcache/{name}", TemporaryCacheDataUtility.GetFilePathName(typeof(UsageHistoryData)), overwrite: true);
            // A file that cannot be loaded gives null here and fails just like one with missing
            // entries.
            Assert.Equal(Entries, TemporaryCacheDataUtility.Load<UsageHistoryData>()?.VirtualLiveHistories?.Count);
        }
    }

    // The test above starts this program once more, to do nothing but save.
    [ModuleInitializer]
    internal static void SaveForever()
    {
        // Runs when the assembly loads, so an ordinary run must return here at once.
        if (Environment.GetEnvironmentVariable(SaveForeverIn) is not { } folder) return;

        CommonLibrary.Start(folder, folder);
        TemporaryCacheDataUtility.Save(new UsageHistoryData
        {
            VirtualLiveHistories = [.. Enumerable.Range(0, Entries).Select(i => new VirtualLiveHistory { id = i, usedAt = long.MaxValue })],
        });

        // From here on it does little but write, so that the end finds it writing.
        string path = TemporaryCacheDataUtility.GetFilePathName(typeof(UsageHistoryData));
        // Keeping the finished bytes spares the loop from serializing 50,000 entries each time.
        byte[] file = FileUtility.ReadAllBytes(path);
        while (true)
        {
            Console.WriteLine("saved");
            FileUtility.WriteAllBytes(path, file);
        }
    }
}

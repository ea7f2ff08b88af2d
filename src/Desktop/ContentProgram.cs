using System.Diagnostics;
using System.Globalization;

namespace Velmo.Desktop;

/// <summary>
/// The program that makes the content, as a process of its own that leaves the game its cores. It ends with the game: the next one goes on
/// where it was.
/// </summary>
/// <param name="program">Takes "content build" and writes a line for each step, which begins with how far it is, and ends
/// with its name: " 37%    2.1 s  song needle_and_sea".</param>
internal sealed class ContentProgram(string program, string contentFolder)
{
    /// <exception cref="InvalidDataException">There is no content to play with.</exception>
    public async Task Run(Action<float, string> tell)
    {
        var start = new ProcessStartInfo(program, ["content", "build", "--behind-game", "--folder", Path.GetFullPath(contentFolder)])
        {
            RedirectStandardInput = true, // Its end tells the program that the game has gone.
            RedirectStandardOutput = true,
        };
        using Process process = Process.Start(start)!;
        process.PriorityClass = ProcessPriorityClass.BelowNormal;
        while (await process.StandardOutput.ReadLineAsync() is { } line)
        {
            Console.WriteLine(line);
            int end = line.IndexOf('%');
            if (end > 0 && int.TryParse(line.AsSpan(0, end), NumberStyles.AllowLeadingWhite, CultureInfo.InvariantCulture, out int percent))
                tell(percent / 100f, line[(line.LastIndexOf("  ", StringComparison.Ordinal) + 2)..]);
        }

        // With a fault in the new content the last good one plays on.
        await process.WaitForExitAsync();
        if (process.ExitCode != 0 && BuiltContent.Load(contentFolder) is null) throw new InvalidDataException("There is no content");
    }
}

using System.Diagnostics;
using System.Text;
using Velmo.Client.Tests;

namespace Velmo.Desktop.Tests;

/// <summary>The program as players get it, in a real window, and a hand outside that reads there and clicks on words.</summary>
internal sealed class PlayedWindow : IDisposable
{
    /// <summary>Until the window gives up that has nothing new to read.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    private readonly VirtualDisplay display = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velmo-window-");
    private readonly StringBuilder errors = new();
    private readonly string textsFile;
    private readonly Process program;

    /// <summary>Starts it for somebody who has never played, on a machine that has no content yet.</summary>
    /// <param name="content">What the maker of content will bring.</param>
    public PlayedWindow(string content)
    {
        SilentSounds.ShipAll();
        textsFile = Path.Join(folder.FullName, "texts");
        string maker = Path.Join(folder.FullName, "make");
        FileStore.Write(maker, Encoding.UTF8.GetBytes($"#!/bin/sh\necho ' 37%  a song'\ncp -r '{content}' \"$5\"\n"));
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(maker, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        string[] words =
        [
            "--size", "1920x1080", "--data", Path.Join(folder.FullName, "data"), "--texts", textsFile,
            "--content", Path.Join(folder.FullName, "content"), "--make-with", maker,
        ];
        var start = new ProcessStartInfo(Path.Join(AppContext.BaseDirectory, "Velmo"), words) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = display.Name;
        start.Environment["SDL_VIDEO_DRIVER"] = "x11";
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        program = Process.Start(start)!;
        program.ErrorDataReceived += (_, line) => errors.AppendLine(line.Data);
        program.BeginErrorReadLine();
        program.BeginOutputReadLine();
    }

    /// <summary>Goes on until a text can be read. Where it meets one of the others, it clicks on the word beside it.</summary>
    public void WalkTo(string goal, params (string Seen, string Clicked)[] road)
    {
        long start = Stopwatch.GetTimestamp();
        string[] texts = [];
        while (true)
        {
            string[] before = texts;
            texts = File.Exists(textsFile) ? File.ReadAllLines(textsFile) : [];
            if (Find(texts, goal) is not null) return;

            string state = $"The window shows:\n{string.Join('\n', texts)}\n{errors}";
            Assert.False(program.HasExited, $"The program has ended before \"{goal}\". {state}");
            if (!texts.SequenceEqual(before)) start = Stopwatch.GetTimestamp();
            Assert.True(Stopwatch.GetElapsedTime(start) < Patience, $"\"{goal}\" never came. {state}");

            // A dialog may still cover what was there before. What moves is left alone.
            string? word = road.Where(it => Find(texts, it.Seen) is not null).Select(it => Find(texts, it.Clicked)).LastOrDefault();
            if (word is not null && before.Contains(word)) display.Click(int.Parse(word.Split(' ')[0]), int.Parse(word.Split(' ')[1]));
            Thread.Sleep(200);
        }
    }

    /// <summary>Into the folder of the repository for whatever tests leave behind.</summary>
    public void SavePicture(string name)
    {
        string root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Join(root, "Velmo.slnx"))) root = Path.GetDirectoryName(root)!;
        display.SavePicture(Path.Join(Directory.CreateDirectory(Path.Join(root, "artifacts", "walk")).FullName, $"{name}.png"));
    }

    /// <summary>By the window's own cross. The program must end by itself, with nothing to complain of.</summary>
    public void Close()
    {
        display.CloseWindows();
        Assert.True(program.WaitForExit(Patience), "The program goes on without its window");
        program.WaitForExit(); // For the last of its lines.
        Assert.True(program.ExitCode == 0, $"The program ended with {program.ExitCode}: {errors}");
    }

    public void Dispose()
    {
        if (!program.HasExited) program.Kill();
        program.WaitForExit();
        program.Dispose();
        display.Dispose();
        folder.Delete(recursive: true);
    }

    private static string? Find(string[] texts, string wanted) =>
        texts.LastOrDefault(it => it.Split(' ', 3)[2].StartsWith(wanted, StringComparison.Ordinal));
}

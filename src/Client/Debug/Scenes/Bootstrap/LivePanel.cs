using System.Globalization;
using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>The way into a live without the menus. Each row shows the next choice at a press.</summary>
public sealed class LivePanel : Component
{
    private const int Songs = 8;

    private static readonly string[] Difficulties = [.. Enum.GetNames<MusicDifficulty>().Skip(1)];

    [Part] private readonly Text songText = null!;
    [Part] private readonly Text difficultyText = null!;
    [Part] private readonly Text speedText = null!;
    [Part] private readonly Text playerText = null!;
    [Part] private readonly Text resultText = null!;
    private int song = 1;
    private string difficulty = Difficulties[0];
    private float speed = LiveSettingData.LoadFromStorage().NoteSpeed;
    private bool isAutomatic;

    /// <summary>Takes over what the command line has chosen.</summary>
    /// <param name="song">0 for none.</param>
    public void Choose(int song, string difficulty, bool isAutomatic)
    {
        this.song = Math.Max(1, song);
        this.difficulty = difficulty;
        this.isAutomatic = isAutomatic;
        Show();
    }

    protected override void OnFirstFrame()
    {
        Show();
        if (!UserDataManager.ExistsInstance || UserDataManager.Instance.FreeLiveResultData is not { myResult: { } result }) return;
        resultText.Content = string.Create(
            CultureInfo.InvariantCulture,
            $"{result.TotalScore:N0} points · {result.PerfectCount} perfect, {result.GreatCount} great, {result.GoodCount} good, {result.BadCount} bad, {result.MissCount} missed · longest combo {result.MaxCombo}");
    }

    private void Show()
    {
        songText.Content = song.ToString(CultureInfo.InvariantCulture);
        difficultyText.Content = difficulty;
        speedText.Content = speed.ToString("0", CultureInfo.InvariantCulture);
        playerText.Content = isAutomatic ? "automatic" : "you";
    }

    private void NextSong()
    {
        song = song % Songs + 1;
        Show();
    }

    private void NextDifficulty()
    {
        difficulty = Difficulties[(Array.IndexOf(Difficulties, difficulty) + 1) % Difficulties.Length];
        Show();
    }

    private void NextSpeed()
    {
        speed = MathF.Floor(speed) % LiveConfig.MaxNoteSpeed + 1;
        Show();
    }

    private void NextPlayer()
    {
        isAutomatic = !isAutomatic;
        Show();
    }

    public void Play() => LiveVisit.Begin(song, difficulty, speed, isAutomatic);
}

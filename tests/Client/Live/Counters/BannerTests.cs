/*
 * Checks the three announcements of a live: the countdown, the introduction of the song and the
 * closing banner. Each test makes one view, starts it, lets time pass with scripted waits and
 * reads which scene objects are active or what text they show. The waits run slightly past a step,
 * so that its change has happened when the test looks.
 */
namespace Velmo.Client.Tests;

/// <summary>What a live says in large letters: the song, the count, the end.</summary>
public class BannerTests : CountersTest
{
    [Fact]
    public void A_pause_while_counting_begins_the_count_anew()
    {
        CountdownView view = Make<CountdownView>();
        view.Setup();
        view.StartCountdown();
        Assert.Equal("- - 3", Steps());
        Do("wait 1.1");
        Assert.Equal("- 2 3", Steps());
        view.StopCountdown();
        Assert.Equal("- - -", Steps());
        // The count is stopped during this wait, so it must neither show a number nor make a
        // sound.
        Do("wait 1.1");
        view.StartCountdown();
        Do("wait 2.1");
        Assert.Equal("1 2 3", Steps());
        Do("wait 1");
        Assert.Equal("- - -", Steps());
        // The broken count sounded for 3 and 2, the full one for 3, 2 and 1, which makes five.
        Assert.Equal(5, Sounds.Count(static cue => cue == SoundDefine.SE_LIVE_COUNT_DOWN));

        // The child at index i stands for the number i + 1, and a dash means it is inactive. The
        // row therefore fills from the right as the count goes down.
        string Steps() => string.Join(' ', view.SceneObject.Children.Select((step, i) => step.ActiveSelf ? $"{i + 1}" : "-"));
    }

    [Theory]
    [InlineData("expert", LivePlayMode.Free, "EXPERT")]
    [InlineData("easy", LivePlayMode.Challenge, "EASY")]
    [InlineData("easy", LivePlayMode.MusicVideo, "")]
    public void The_song_introduces_itself_for_six_seconds(string difficulty, LivePlayMode mode, string mark)
    {
        MusicInfoView view = Make<MusicInfoView>();
        var music = new MasterMusic { title = "Last Ferry", assetbundleName = "jacket_ferry" };
        view.Setup(new FreeLiveBootData
        {
            LivePlayMode = mode,
            MusicData = new LiveMusicData { Music = music, Difficulty = new MasterMusicDifficulty { musicDifficulty = difficulty } },
        });
        SceneObject banner = Find(view, "viewGroup").SceneObject;
        Assert.False(banner.ActiveSelf);

        view.Play();
        Do("wait 1");
        Assert.Equal(1, banner.GetComponent<CanvasGroup>()!.Alpha);
        // The marks are child objects, so the names of the active ones tell which is shown. A
        // music video has no active one, which joins to an empty text.
        Assert.Equal(mark, string.Join(' ', Find(view, "difficultyRoot").SceneObject.Children.Where(static it => it.ActiveInHierarchy).Select(static it => it.Name)));
        Do("wait 1");
        Assert.Equal(4.5, Find(view, "difficultyJacket").LocalEulerAngles.Z, 3);
        // The waits add up to 6.2 s, just beyond the six seconds the banner stays.
        Do("wait 4.2");
        Assert.False(banner.ActiveSelf);
    }

    [Theory]
    [InlineData(LiveResult.Retire, null)]
    [InlineData(LiveResult.Failure, "NEXT TIME")]
    [InlineData(LiveResult.Clear, "CLEAR")]
    [InlineData(LiveResult.FullCombo, "FULL COMBO")]
    [InlineData(LiveResult.AllParfect, "ALL PERFECT")]
    public void The_banner_says_how_a_live_ended(LiveResult result, string? word)
    {
        LiveResultView view = Make<LiveResultView>();
        view.Excute(result);
        Do("wait 0.3");
        Text? text = view.GetComponentInChildren<Text>();
        Assert.Equal(word, text?.Content);
        // A retired live makes no text at all, so the missing canvas falls back to 0 and matches
        // the expected 0.
        Assert.Equal(word is null ? 0 : 220, text?.Canvas!.SortingOrder ?? 0);
        view.Clear();
        // The text is looked for a frame after Clear, when its removal has taken effect.
        Step();
        Assert.Null(view.GetComponentInChildren<Text>());
    }
}

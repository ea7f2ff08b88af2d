/*
 * Plays a live automatically and saves a picture at each of the given moments. OnCreated holds the
 * game in preparation and, if a sound file is wanted, replaces the audio system with one that
 * writes into it. OnFirstFrame starts a LivePainter that outlives scenes, then the live itself.
 * The painter's routine waits for the live's controller, goes through the moments in their order,
 * and at the end closes the sound file and ends the preparation.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>Plays a whole live before its film, and draws some moments of it: with a skill's notice, little life, the count after a pause, or in fever.</summary>
[Scene("Pictures of a live: --offscreen --frames 1 --set song=1 --set folder=DIR --set moments=14,30.5:skill,50:life,60:count,70:fever; sound=FILE keeps all that is heard until the last one")]
public sealed class LivePictures : SceneEntryPoint
{
    /// <summary>Outlives the scene, like those who draw the live.</summary>
    private static WaveFile? sound;

    /// <summary>
    /// Song, Difficulty, Vocal and Background go unchanged into the LiveChoice.
    /// </summary>
    public int Song { get; set; } = 1;

    public string Difficulty { get; set; } = nameof(MusicDifficulty.expert);

    public int Vocal { get; set; }

    public MusicCategory Background { get; set; } = MusicCategory.mv_2d;

    /// <summary>Seconds of the song, each perhaps with what else is to be seen.</summary>
    public string Moments { get; set; } = "14,30";

    public string Folder { get; set; } = Path.Join(Path.GetTempPath(), "velmo-live");

    public string Sound { get; set; } = "";

    /// <summary>Before anybody asks for a sound.</summary>
    protected override void OnCreated()
    {
        GameLoop.Current.IsPreparing = true;
        if (Sound.Length > 0)
        {
            sound = new WaveFile(Sound);
            // The audio follows the game's clock, so sound and pictures keep step however long a
            // frame takes to draw. Once the painter has set sound to null, further samples are
            // dropped.
            GameLoop.Current.Audio = AudioSystem.Stepped(new VirtualAudioOutput(static samples => sound?.Write(samples)), static () => GameLoop.Current.Clock.UnscaledNow);
        }

        base.OnCreated();
    }

    protected override void OnFirstFrame()
    {
        Directory.CreateDirectory(Folder);
        var painter = new SceneObject(nameof(LivePainter));
        // Without this the painter would go with its scene, before the live has been drawn.
        painter.OutliveScenes();
        painter.AddComponent<LivePainter>().Begin(Moments.Split(','), Folder);
        Templates.Create("LiveOutUI");
        LiveVisit.Begin(new LiveChoice(Song, Difficulty, IsAutomatic: true, Vocal, Background));
    }

    private sealed class LivePainter : Component
    {
        private SoloLiveController controller = null!;

        public void Begin(string[] moments, string folder) => StartRoutine(Draw(moments, folder));

        private IEnumerator Draw(string[] moments, string folder)
        {
            while (GameLoop.Current.Scenes.Find(nameof(EntryPoint))?.GetComponent<SoloLiveController>() is not { } found || (controller = found) is null) yield return null;
            // The song only runs forward, so moments have to ascend: one that has already passed
            // is drawn at once, at a later second than its name says.
            foreach (string moment in moments)
            {
                // "30.5:skill" gives the second 30.5 and the word "skill". More words may follow,
                // each after a colon.
                string[] words = moment.Split(':');
                float at = float.Parse(words[0], CultureInfo.InvariantCulture);
                while (controller.currentAudioLatencyMusicTimeMs < at - 0.3f) yield return null;
                // Reached 0.3 seconds before the moment, so that what the words set off has begun
                // when the picture is taken. The controller's time is compared in seconds here,
                // despite its name.
                LiveCounters counters = controller.GetComponentInChildren<LiveCounters>()!;
                LiveField field = controller.GetComponentInChildren<LiveField>()!;
                foreach (string word in words)
                {
                    if (word == "life") counters.UpdateLife(160);
                    if (word == "skill") Fire(counters, at);
                    // Fever lasts into the following moments until one of them says "calm".
                    if (word is "fever" or "calm") controller.GetComponentInChildren<LiveSingers>()!.Fever = word == "fever" ? 1 : 0;
                    if (word == "fever") field.SetFever(1);
                    if (word == "calm") field.SetFever(0);
                    if (word == "cover") UIUtility.PlayLiveTransition(TransitionType.Live, null);
                }

                // The transition needs time to cover the screen: "14:cover" is drawn at 17.6,
                // though its file is still named after 14.
                if (words.Contains("cover")) at += 3.6f;
                // The count is seen while the song has yet to go on, so this waits for 80 frames
                // and not for a second of the song.
                if (words.Contains("count"))
                {
                    controller.Pause();
                    yield return null;
                    controller.Resume();
                    for (int i = 0; i < 80; i++) yield return null;
                }
                else
                {
                    while (controller.currentAudioLatencyMusicTimeMs < at) yield return null;
                }

                for (int i = 0; i < 2; i++)
                {
                    // Set anew before each frame: two are drawn ahead of the one that is saved.
                    GameLoop.Current.Graphics.IsResting = false;
                    yield return null;
                }

                GameLoop.Current.Graphics.IsResting = false;
                yield return Wait.EndOfFrame;
                // A colon is not allowed in file names everywhere, so "50:life" becomes
                // "50-life.png".
                Screenshot.SaveAsync(Path.Join(folder, $"{moment.Replace(':', '-')}.png")).Wait();
            }

            sound?.Dispose();
            sound = null;
            GameLoop.Current.IsPreparing = false;
        }

        private static void Fire(LiveCounters counters, float time)
        {
            // Needs a deck with at least one member, whose card the notice shows.
            int card = UserDataManager.Instance.FreeLiveBootData!.DeckData!.Members.First(static it => it is not null)!.CardId;
            var effect = new MasterSkillEffect { skillEffectType = "score_up", skillEffectDetails = [new() { level = 1, activateEffectDuration = 5, activateEffectValue = 20 }] };
            counters.UpdateSkill(new SkillData(card, new MasterSkill { descriptionSpriteName = "score_up", skillEffects = [effect] }, 3), time);
        }
    }
}

/*
 * Describes the sounds of the menus as two tables from cue name to a function, so that samples are
 * computed when a function is called and not when the table is built. Bells, Again and Both shape
 * mono sounds out of Chime, while Jingle gets stereo ones from Fanfare with a peak of -12
 * decibels. The volume settings borrow from the live: SE_VOLCHANGE_SE_INGAME is the same tap as a
 * perfect hit. No entry sets CanWait, so length alone decides the packing in ToCue: below 1.5
 * seconds a sound stays PCM, from there on it becomes Opus.
 */
namespace Velmo.Content.Music;

/// <summary>
/// The sounds of menus by cue name. What says yes rises, what goes back falls, what opens spreads out; the greater the joy, the more notes.
/// </summary>
internal static class MenuSounds
{
    /// <summary>What title, dialogs and loading play: these come with the program, before anything was fetched.</summary>
    public static readonly SoundTable BuiltIn = new()
    {
        ["SE_DECIDE1"] = Bells("A5 D6", 0.055),
        ["SE_CANCEL"] = Bells("F#5 D5", 0.06, -3),
        ["SE_UI_DIALOG_OPEN"] = Bells("D5 F#5 A5", 0.04, -2),
        ["QUIL_SE_DIALOG_OPEN1"] = Bells("A4 D5 F#5", 0.04, -2),
        ["SE_UI_DIALOG_OPEN_SIDE"] = Both(() => Chime.Sweep(900, 3200, 0.16, -8), () => Chime.Ring("D5 A5", 0.05, -3)),
        ["QUIL_SE_PROGRAM_ERROR"] = () => GameSound.Mono([.. Chime.Tick(220, 196, 0.03), .. Chime.Tick(220, 196, 0.045)]),
        ["SE_TITLE_LOGO"] = Jingle(Timbre.Strings, "D4 A4 D5 F#5", 0, 1.6, "D6 A6", 0.3),
        ["SE_TITLE_ENTER"] = Jingle(Timbre.Strings, "D4 A4 D5 F#5", 0, 0.9, "D5 F#5 A5 D6 F#6 A6", 0.058),
        ["SE_UI_SWIPE"] = () => GameSound.Mono(Chime.Sweep(700, 2600, 0.14, -4)),
        ["SE_UI_SCROLL"] = () => GameSound.Mono(Chime.Tick(1175, 1175, 0.007)),
        ["SE_UI_DOWNLOAD_END"] = Bells("A5 D6 F#6", 0.06),
        ["SE_VOLCHANGE_SE_UI"] = Bells("A5 D6", 0.055),
        ["SE_VOLCHANGE_SE_INGAME"] = () => GameSound.Mono(HitSounds.Tap(1)),
        ["SE_VOLCHANGE_VOX_SCENARIO"] = () => GameSound.Mono(Call.Speak("ko n ni chi wa", 21, [5, 4, 4, 2, 0], 1)),
        ["SE_VOLCHANGE_VOX_INGAME"] = () => GameSound.Mono(Call.Speak("i ku yo", 21, [3, 5, 0], 2)),
    };

    /// <summary>
    /// Two numberings of notes meet here. SE_SCALE counts the five notes the bells use, so 3 is A5
    /// and 5 is D6; LOGIN_BONUS_NOTE counts steps of the full D major scale, so 4 is A5, 5 is B5
    /// and 7 is D6. Lengths matter as well: the bells of SE_TRAINING_EFFECT last 9 * 0.09 + 6 *
    /// 0.11 = 1.47 seconds, just short enough for PCM, and one more note would turn it into Opus.
    /// The login notes with their fall of 0.3 last 1.8 seconds and are Opus already.
    /// </summary>
    public static readonly SoundTable Common = new()
    {
        ["SE_COUNT_DOWN"] = Bells("D5", 0, 0, 0.06),
        ["SE_COUNTUP"] = Again("D6 E6 D6 F#6", 0.05, -5),
        ["SE_GAUGE_UP"] = Again("A5 B5 D6 B5", 0.06, -5),
        ["SE_RESULT_SCORE_GAUGE_UP"] = Again("D5 F#5 A5 F#5", 0.06, -4),
        ["SE_RESULT_COMBO_COUNT_UP"] = Again("A5 D6", 0.045, -5),
        ["SE_MUSIC_SCROLL"] = () => GameSound.Mono(Chime.Tick(1480, 1480, 0.008)),
        ["SE_MUSIC_SHUFFLE"] = () => GameSound.Mono(Chime.Ring("D6 A5 E6 B5 F#6 D6 A6", 0.045, -3, 0.05)),
        ["SE_MUSIC_SHUFFLE_SELECT"] = () => GameSound.Mono(Chime.Tick(1760, 1760, 0.01)),
        ["SE_MUSIC_SHUFFLE_RESULT"] = Bells("A5 D6 A6", 0.07),
        ["SE_OPEN_PLAYLIST"] = Bells("D5 E5 A5", 0.04, -2),
        ["SE_UI_CHOICES_OPEN"] = Bells("F#5 A5", 0.05, -2),
        ["SE_UI_CHOICES_DECIDE"] = Bells("B5 D6", 0.05),
        ["SE_CHOICE_DECIDE"] = Bells("F#5 D6", 0.05),
        ["SE_UI_GAUGE_SLIDER_UP"] = () => GameSound.Mono(Chime.Tick(880, 988, 0.012, -2)),
        ["SE_UI_GAUGE_SLIDER_DOWN"] = () => GameSound.Mono(Chime.Tick(880, 740, 0.012, -2)),
        ["SE_UI_RECOVERY"] = Bells("D5 F#5 B5 D6", 0.07, 0, 0.16),
        ["SE_BUY"] = Bells("D6 D6 A6", 0.06),
        ["SE_COMMON_STAMP"] = Both(() => Chime.Tick(300, 110, 0.03, 3), () => Chime.Ring("A5", 0, -4)),
        ["SE_RESULT_BOX_OPEN"] = Both(() => Chime.Sweep(500, 4200, 0.25, -6), () => Chime.Ring("D5 A5 D6 F#6", 0.06)),
        ["SE_REWARD_DIALOG_OPEN"] = Bells("D5 E5 F#5 A5 B5 D6", 0.058),
        ["SE_RESULT_ACHIEVEMENT"] = Bells("A5 B5 D6 F#6", 0.065),
        ["SE_RESULT_RECORD"] = Bells("D6 F#6 A6 D7", 0.065, 0, 0.16),
        ["SE_CHARA_EXP_GET"] = Bells("E5 A5 B5", 0.05, -2),
        ["SE_AREA_EXP_A"] = Bells("D5 A5", 0.06, -3),
        ["SE_AREA_EXP_B"] = Bells("E5 B5", 0.06, -3),
        ["SE_AREA_EXP_C"] = Bells("F#5 D6", 0.06, -3),
        ["SE_AREA_TOUCH"] = Bells("A5", 0, -2, 0.07),
        ["SE_AREA_PLACE"] = Both(() => Chime.Tick(420, 180, 0.025, 2), () => Chime.Ring("F#5", 0, -3)),
        ["SE_AREA_TRANSITION"] = () => GameSound.Mono(Chime.Sweep(400, 3000, 0.5, -3)),
        ["SE_AREA_TRANSITION_REAL"] = () => GameSound.Mono(Chime.Sweep(2600, 500, 0.5, -3)),
        ["SE_AREA_TRANSITION_VELMO"] = Both(() => Chime.Sweep(400, 5000, 0.7, -5), () => Chime.Ring("D5 A5 E6 B6", 0.12, -3, 0.25)),
        ["SE_TUTORIAL_WHITE_OUT"] = Both(() => Chime.Sweep(900, 8000, 0.75, -7), () => Chime.Ring("F#5 B5 F#6", 0.18, -4, 0.3)),
        ["SE_CHANGE_COSTUME"] = Both(() => Chime.Sweep(1500, 6000, 0.3, -6), () => Chime.Ring("B5 F#6", 0.09, -2)),
        ["SE_UI_COSTUME_RESULT"] = Bells("F#5 B5 D6 F#6", 0.07, 0, 0.16),
        ["SE_MULTILIVE_MEMBER_DECIDE"] = Bells("D5 D6", 0.07),
        ["SE_LIVE_BONUS_EFFECT"] = Both(() => Chime.Sweep(800, 6000, 0.35, -7), () => Chime.Ring("A5 D6 A6", 0.05)),
        ["SE_TRAINING_PREPARE"] = Bells("D4 A4 D5", 0.11, 0, 0.22),
        ["SE_TRAINING_EFFECT"] = Both(() => Chime.Sweep(300, 7000, 1.1, -5), () => Chime.Ring("D5 E5 F#5 A5 B5 D6 E6 F#6 A6 B6", 0.09, -3)),
        ["SE_TRAINING_AFTER"] = Jingle(Timbre.Strings, "D4 A4 E5 F#5", 0, 1, "A5 D6 F#6 A6", 0.09),
        ["SE_TRAINING_RESULT"] = Bells("A5 D6 F#6 A6", 0.07, 0, 0.16),
        ["SE_SKILLUP_RESULT_EFFECT"] = Bells("B5 D6 F#6 B6", 0.06, 0, 0.16),
        ["SE_SP_TRAINING_RESULT_EFFECT"] = Jingle(Timbre.Brass, "D4 F#4 A4 D5", 0, 0.5, "D6 F#6 A6 D7", 0.07),
        ["SE_MASTER_RANK_RESULT_EFFECT"] = Jingle(Timbre.Brass, "F#4 B4 D5", 0, 0.5, "B5 D6 F#6 B6", 0.07),
        ["SE_RANKUP"] = Jingle(Timbre.Brass, "A4 D5 F#5 A5", 0.11, 0.45, "D6 A6", 0.11),
        ["SE_CHALLENGE_UNLOCK"] = Jingle(Timbre.Brass, "D4 A4 D5", 0.09, 0.5, "A5 D6 F#6", 0.09),
        ["SE_RESULT_RANK_HAPPY"] = Jingle(Timbre.Brass, "F#4 A4 D5 F#5", 0.12, 0.6, "D6 F#6 A6", 0.12),
        ["SE_RESULT_RANK_SAD"] = Jingle(Timbre.Clarinet, "F#4 E4 D4 B3", 0.22, 0.3, "B4", 0.2),
        ["SE_RESULT_MVP"] = Jingle(Timbre.Brass, "D4 D4 A4 D5 F#5", 0.1, 0.5, "A5 D6 F#6 A6", 0.1),
        ["SE_RESULT_SUPERSTAR"] = Jingle(Timbre.Brass, "D4 F#4 A4 D5 F#5 A5", 0.09, 0.7, "D6 F#6 A6 D7 F#7", 0.09),
        // A scale: cards that are dealt and levels that are gained climb it.
        ["SE_SCALE_0"] = Bells("D5", 0, -5),
        ["SE_SCALE_1"] = Bells("E5", 0, -5),
        ["SE_SCALE_2"] = Bells("F#5", 0, -5),
        ["SE_SCALE_3"] = Bells("A5", 0, -5),
        ["SE_SCALE_4"] = Bells("B5", 0, -5),
        ["SE_SCALE_5"] = Bells("D6", 0, -5),
        ["SE_SCALE_6"] = Bells("E6", 0, -5),
        ["SE_SCALE_7"] = Bells("F#6", 0, -5),
        ["SE_SCALE_8"] = Bells("A6", 0, -5),
        ["SE_SCALE_9"] = Bells("B6", 0, -5),
        // The days of a week are a tune; each is called by its steps above D.
        ["LOGIN_BONUS_NOTE_0"] = Bells("D5", 0, 0, 0.3),
        ["LOGIN_BONUS_NOTE_2"] = Bells("F#5", 0, 0, 0.3),
        ["LOGIN_BONUS_NOTE_4"] = Bells("A5", 0, 0, 0.3),
        ["LOGIN_BONUS_NOTE_5"] = Bells("B5", 0, 0, 0.3),
        ["LOGIN_BONUS_NOTE_7"] = Bells("D6", 0, 0, 0.3),
        ["LOGIN_BONUS_TRANSITION"] = Both(() => Chime.Sweep(400, 5000, 0.6, -6), () => Chime.Ring("D5 A5 D6 E6", 0.08, -2)),
    };

    /// <summary>
    /// The level is in decibels over the -14 of Chime, so -3 gives a peak of -17. Ring scales the
    /// finished sound, so more notes do not make it louder. It lasts gap * (notes - 1) + 6 * fall:
    /// "A5 D6" with 0.055 takes 0.715 seconds. For a single note the gap has no effect and is given
    /// as 0.
    /// </summary>
    private static Func<GameSound> Bells(string notes, double gap, double level = 0, double fall = 0.11) =>
        () => GameSound.Mono(Chime.Ring(notes, gap, level, fall));

    /// <summary>
    /// For counters and gauges that run for an unknown time. The loop is as long as its notes: four
    /// at 0.05 seconds make 0.2. A note rings for 14 * 0.05 = 0.7 seconds and is wrapped around
    /// that loop several times, which hides the seam. Every second note is weaker, so a pattern
    /// needs an even number of notes, or two strong ones meet where it begins again.
    /// </summary>
    private static Func<GameSound> Again(string notes, double gap, double level) => () =>
        GameSound.Loop(Chime.Repeat(notes, gap, level, 0.05));

    /// <summary>
    /// Both parts start together, and the result is as long as the longer one. They are added
    /// without scaling the sum, so each keeps its own level and the peaks can add up: the stamp has
    /// -11 and -18 decibels, which is 0.28 + 0.13 = 0.41 of full scale at worst, about -8 decibels.
    /// Raising one part therefore makes the whole louder.
    /// </summary>
    private static Func<GameSound> Both(Func<float[]> first, Func<float[]> second) =>
        () => GameSound.Mono(Chime.Together(first(), second()));

    /// <summary>A small fanfare: an instrument of the songs, with bells over it.</summary>
    private static Func<GameSound> Jingle(Timbre timbre, string notes, double gap, double length, string bells, double bellGap) =>
        () => GameSound.Stereo(Fanfare.Play(timbre, notes, gap, length, bells, bellGap, -12));
}

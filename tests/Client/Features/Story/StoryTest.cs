/*
 * Sets up a story player with three people and gives tests the means to write a story, start it
 * and let time pass. Add, Pause, Say, Act and Hear append steps to Story; Begin hands it to the
 * player, and Ends counts how often it finished. Steps refer to their talk, layout or sound by its
 * index in an array, so a step and its data are added together. The player works on the same
 * People and Clothes dictionaries that the tests read.
 */
namespace Velmo.Client.Tests;

/// <summary>A story that each test writes, and paper people who play it.</summary>
public abstract class StoryTest : Model2DTest
{
    /// <summary>
    /// Constants, so that they can also stand in the attributes of a test.
    /// </summary>
    protected const int Left = 1, Middle = 2, Right = 3;

    protected StoryTest()
    {
        SilentSounds.Load("voice");
        Sounds.Asked += Heard.Add;
        // The screens come first, because the player is put into one of their layers, and the
        // people in turn into a layer of the player.
        Screens = Templates.Create<ScreenManager>();
        Step();
        Player = Templates.Create<ScenarioPlayer>(Screens.GetLayerObject(DisplayLayerType.Layer_UI));
        for (int who = Left; who <= Right; who++) Dress(who, $"clothes_{who}");
        // Each person has one set of clothes at this point; a second one would make ToDictionary
        // throw. Clothes that a test adds later go into Clothes alone.
        People = Clothes.Values.ToDictionary(static it => it.Character2dId);
        Player.SetReferenceEventCharacter(People, Clothes);
        Step();
    }

    /// <summary>The cues that were asked for.</summary>
    protected List<string> Heard { get; } = [];

    protected ScreenManager Screens { get; }

    protected ScenarioPlayer Player { get; }

    protected Dictionary<int, ScenarioModelView> People { get; }

    protected Dictionary<string, ScenarioModelView> Clothes { get; } = [];

    protected ScenarioSceneData Story { get; } = new() { ScenarioId = "test" };

    /// <summary>How often the story has come to an end.</summary>
    protected int Ends { get; private set; }

    /// <summary>
    /// Looks among inactive objects too, so the menu can be used while the story hides it.
    /// </summary>
    protected ScenarioMenu Menu => Player.SceneObject.GetComponentsInChildren<ScenarioMenu>(includeInactive: true)[0];

    protected TalkWindow Window => Player.SceneObject.GetComponentsInChildren<TalkWindow>(includeInactive: true)[0];

    protected ScenarioModelView Dress(int who, string costume)
    {
        ScenarioModelView view = Templates.Create<ScenarioModelView>(Player.ScenarioLayer);
        ScenarioModel model = Make<ScenarioModel>();
        model.SetupMotionOnDemand(Manager.GetModelLoader("paper"), Motions(all: false));
        view.SetUp(who, costume, model);
        // Nobody can be seen at first. Begin shows those who are named, and a step may bring in
        // others.
        view.SetOpacity(0);
        return Clothes[costume] = view;
    }

    protected void Add(ScenarioSnippet.ActionType action, int index, float delay, bool waits) => Story.Snippets =
    [
        .. Story.Snippets,
        new ScenarioSnippet
        {
            Action = action, ReferenceIndex = index, Delay = delay,
            ProgressBehavior = waits ? ScenarioSnippet.ProgressType.WaitFinished : ScenarioSnippet.ProgressType.Now,
        },
    ];

    protected void Pause(float seconds, bool waits = true) => Add(ScenarioSnippet.ActionType.None, 0, seconds, waits);

    protected ScenarioSnippetTalk Say(string words, int who = Left, float delay = 0, bool waits = true)
    {
        var line = new ScenarioSnippetTalk { Body = words, TalkCharacters = [new() { Character2dId = who }], WindowDisplayName = $"Nobody {who}" };
        // The length before the line is added is the index it will have, so this has to come
        // before the array grows. Act and Hear do the same.
        Add(ScenarioSnippet.ActionType.Talk, Story.TalkData.Length, delay, waits);
        Story.TalkData = [.. Story.TalkData, line];
        // The same object is in Story.TalkData, so a test can still change the line before Begin.
        return line;
    }

    protected void Act(ScenarioSnippetCharacterLayout layout, bool waits = true, ScenarioSnippet.ActionType action = ScenarioSnippet.ActionType.CharacerLayout, float delay = 0)
    {
        Add(action, Story.LayoutData.Length, delay, waits);
        Story.LayoutData = [.. Story.LayoutData, layout];
    }

    protected void Hear(ScenarioSnippetSound sound, float delay = 0, bool waits = true)
    {
        Add(ScenarioSnippet.ActionType.Sound, Story.SoundData.Length, delay, waits);
        Story.SoundData = [.. Story.SoundData, sound];
    }

    /// <summary>Everybody named stands there already.</summary>
    protected void Begin(params int[] there)
    {
        Player.AttachSceneData(Story);
        // Spares the story the wait for people who are being loaded. A test that wants this wait
        // sets it back to false afterwards.
        Player.HasEverybody = true;
        foreach (int who in there)
        {
            People[who].SetOpacity(1);
            People[who].CurrentDisplayStatus = ScenarioModelView.DisplayStatus.Appear;
        }

        Player.Play(() => Ends++);
    }

    /// <summary>Puts a finger on the story, beside all words.</summary>
    protected void Tap()
    {
        // These 0.25 seconds count towards the time that a test measures around a tap.
        Wait(0.25);
        Do("press 0 300, release");
    }

    protected void Press(Key key)
    {
        Game.Devices.KeyDown(key);
        // The key stays down for one step and is up for another, so the game gets to see both.
        Step();
        Game.Devices.KeyUp(key);
        Step();
    }

    /// <summary>
    /// Invariant, because a decimal comma would break the script, in which commas separate the
    /// commands.
    /// </summary>
    protected void Wait(double seconds) => Do(FormattableString.Invariant($"wait {seconds}"));
}

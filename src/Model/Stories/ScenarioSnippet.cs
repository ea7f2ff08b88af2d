namespace Velmo;

/// <summary>One step of an episode.</summary>
public sealed class ScenarioSnippet
{
    public ActionType Action;
    public ProgressType ProgressBehavior;

    /// <summary>In the list that belongs to the action.</summary>
    public int ReferenceIndex;

    /// <summary>Seconds from its turn until it acts.</summary>
    public float Delay;

    public enum ActionType
    {
        None = 0,
        Talk = 1,
        CharacerLayout = 2,
        InputName = 3,
        CharacterMotion = 4,
        Selectable = 5,
        SpecialEffect = 6,
        Sound = 7,
    }

    public enum ProgressType
    {
        /// <summary>While others may still be under way.</summary>
        Now = 0,

        /// <summary>After all that began before it.</summary>
        WaitFinished = 1,
    }
}

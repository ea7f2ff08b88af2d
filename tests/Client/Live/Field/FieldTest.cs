namespace Velmo.Client.Tests;

/// <summary>A field without a graphics card. Notes are in view for 0.35 s.</summary>
public abstract class FieldTest : LiveTest
{
    protected const float Arrival = 0.35f;

    protected FieldTest()
    {
        Manager.Setup(new SceneObject("liveRoot"));
    }

    protected NotesViewManager Manager { get; } = new();

    /// <summary>The tap of a chart alone, so far on its way.</summary>
    protected static T MoveTo<T>(T note, float progress) where T : NoteBase
    {
        note.Excute(new LiveFrame(1, note.Time - Arrival + progress * Arrival, Arrival));
        return note;
    }

    /// <summary>What the manager shows, in the order in which it was made.</summary>
    protected static BaseNoteView[] ShownNotes() =>
        [.. GameLoop.Current.Scenes.Find("NoteRoot")!.GetComponentsInChildren<BaseNoteView>().Where(view => view.SceneObject.ActiveSelf)];
}

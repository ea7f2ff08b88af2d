namespace Velmo;

/// <summary>The views of one kind of note, made before the song starts and used in turn.</summary>
public sealed class NotePool : Component
{
    /// <summary>Enough for any usual chart.</summary>
    public const int PoolCount = 50;

    private readonly List<BaseNoteView> noteArray = [];
    private Template noteTemplate = null!;
    private int nextSpawinIndex;

    public int Count => noteArray.Count;

    public void Setup(Template noteTemplate, int count)
    {
        this.noteTemplate = noteTemplate;
        while (noteArray.Count < count) CreateNote();
    }

    /// <summary>When all are in use, there is one more from now on.</summary>
    public BaseNoteView Spawn(INote note)
    {
        BaseNoteView view = FindFree() ?? CreateNote();
        view.Spawn(note);
        return view;
    }

    /// <summary>Passes over what is still in use: a long hold may outlast a whole round.</summary>
    private BaseNoteView? FindFree()
    {
        for (int i = 0; i < noteArray.Count; i++)
        {
            BaseNoteView view = noteArray[nextSpawinIndex];
            nextSpawinIndex = (nextSpawinIndex + 1) % noteArray.Count;
            if (!view.SceneObject.ActiveSelf) return view;
        }

        return null;
    }

    private BaseNoteView CreateNote()
    {
        BaseNoteView view = noteTemplate.Create(SceneObject).GetComponent<BaseNoteView>()!;
        view.Unspawn();
        noteArray.Add(view);
        return view;
    }
}

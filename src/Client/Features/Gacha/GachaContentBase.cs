using System.Collections;

namespace Velmo;

/// <summary>
/// A page of a dialog about a draw. Each time it is turned to, it is built anew over some frames. A build that nobody waits for any more stops,
/// and what it made goes.
/// </summary>
public abstract class GachaContentBase : Component
{
    private readonly List<SceneObject> made = [];
    private Routine? building;

    /// <summary>Over when the page stands, or when its build was stopped.</summary>
    public async Task Setup(MasterGacha gacha)
    {
        Initialize();
        Routine build = building = StartRoutine(Build(gacha));
        await Frames.Until(() => build.IsDone);
    }

    /// <summary>Clears the page.</summary>
    public virtual void Initialize()
    {
        SystemUtility.StopCoroutine(this, building);
        foreach (SceneObject it in made) it.Destroy();
        made.Clear();
    }

    protected abstract IEnumerator Build(MasterGacha gacha);

    /// <summary>Makes something that goes when the page is cleared.</summary>
    protected T Make<T>(SceneObject parent) where T : Component
    {
        T cell = Templates.Create<T>(parent);
        made.Add(cell.SceneObject);
        return cell;
    }
}

namespace Velmo.Engine;

/// <summary>What the marks of clips call. It goes out when all have written: who is called sees the finished picture.</summary>
internal sealed class DueCalls
{
    public List<Action> List { get; } = [];

    public void Tell(Component from)
    {
        for (int i = 0; i < List.Count; i++)
        {
            try
            {
                List[i]();
            }
            catch (Exception error)
            {
                Log.Exception(error, $"An event of {from.Name}");
            }
        }

        List.Clear();
    }
}

namespace Velmo;

/// <summary>Who has used what. The newest line comes first, and takes the place of the oldest.</summary>
public sealed class LiveCheerView : Component
{
    private const int Lines = 5;

    private readonly LiveCheerTextView[] liveCheerTextViews = new LiveCheerTextView[Lines];
    private int index;

    public void Setup()
    {
        for (int i = 0; i < Lines; i++)
        {
            liveCheerTextViews[i] = Templates.Create<LiveCheerTextView>(SceneObject);
            liveCheerTextViews[i].SceneObject.SetActive(false);
        }
    }

    public void UseItem(MasterVirtualItem item, string userName, bool isMine)
    {
        LiveCheerTextView line = liveCheerTextViews[index];
        line.Setup(item, userName, isMine);
        line.SceneObject.SetAsFirstSibling();
        index = (index + 1) % Lines;
    }
}

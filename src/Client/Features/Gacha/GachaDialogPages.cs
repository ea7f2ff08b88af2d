namespace Velmo;

/// <summary>The pages of a dialog about a draw, of which one is shown.</summary>
internal sealed class GachaDialogPages(MasterGacha gacha, params GachaContentBase[] pages)
{
    private int currentIndex = -1;

    /// <summary>Shows the page of the tab that is chosen, from the first one on.</summary>
    public void Follow(CustomIndexToggleGroup tabs)
    {
        tabs.OnSelectedIndexChanged += index => Turn(index).Forget();
        tabs.InitializeSelectIndex(0);
    }

    /// <summary>Over when the page stands.</summary>
    public Task Turn(int index)
    {
        if (index == currentIndex) return Task.CompletedTask;
        currentIndex = index;
        for (int i = 0; i < pages.Length; i++) pages[i].SceneObject.SetActive(i == index);
        return pages[index].Setup(gacha);
    }
}

namespace Velmo;

/// <summary>Explains something in pictures. It is seen once the first has come; a help without pictures is never seen.</summary>
public sealed class TutorialSlideDialog : Common2ButtonDialog
{
    [Part] private readonly PageChanger pageChanger = null!;
    [Part] private readonly CustomButton arrowLeftButton = null!;
    [Part] private readonly CustomButton arrowRightButton = null!;
    private string bundleName = "";
    private string[] slides = [];
    private Action? callback;

    /// <param name="callback">Runs when the player has closed the last page.</param>
    public void Setup(string assetBundleName, Action? callback)
    {
        (bundleName, this.callback) = (assetBundleName, callback);
        arrowRightButton.OnClick.Add(OnClickOK);
        arrowLeftButton.OnClick.Add(OnClickCancel);
        AssetManager.Instance.LoadAssetBundleAndDownload(
            assetBundleName, TutorialSlideBuildData.FileName, doCache: false, showDLIndicator: true, Show, AssetManager.QueuePriority.First);
    }

    /// <summary>Not before there is something to see.</summary>
    public override void Open()
    {
    }

    public override void OnClickCancel() => pageChanger.Prev();

    public override void OnClickOK()
    {
        if (pageChanger.PageIndex < slides.Length - 1) pageChanger.Next();
        else CallAndClose(callback);
    }

    /// <summary>Escape turns back a page; before the first one there is only the way out.</summary>
    protected override void OnHardwareBackKeyProcess()
    {
        if (pageChanger.PageIndex == 0 && slides.Length > 0) CallAndClose(callback);
    }

    private void Show(AssetManager.BundleElement element)
    {
        if (!this.IsAlive()) return;
        slides = element.GetLoadedResource<TextAsset>()?.Read<TutorialSlideBuildData>()?.ImageList ?? [];
        if (slides.Length == 0)
        {
            LogUtility.LogWarning("The help {0} shows nothing", bundleName);
            Close();
            return;
        }

        pageChanger.OnChangPageCell = (_, index) => ShowButtons(index);
        pageChanger.Setup(null, (cell, index) => ((TutorialSlideCell)cell).Show(bundleName, slides[index]), slides.Length);
        OpenWithPictures(base.Open);
    }

    private void ShowButtons(int index)
    {
        bool isLast = index == slides.Length - 1;
        negativeButton.Enabled = index > 0;
        if (slides.Length == 1) ShowOnlyWayOn();
        arrowLeftButton.SceneObject.SetActive(index > 0);
        arrowRightButton.SceneObject.SetActive(!isLast);
        positiveButtonLabel!.SetWordingText(isLast ? "WORD_CLOSE" : "WORD_NEXT");
    }
}

namespace Velmo;

/// <summary>Something that was gained: a bar that opens around a sign and a number.</summary>
public abstract class AreaExpElementBase : Component
{
    private const float Height = 64, Air = 32, LeastWidth = 148, MostWidth = 512;
    private const float Time = 0.2f;

    [Part] private readonly SceneObject expContent = null!;
    [Part] private readonly SceneObject expIcon = null!;
    [Part] private readonly RectTransform expBar = null!;
    [Part] private readonly CustomText expNumber = null!;
    private Vector2 expBarSizeTarget;

    /// <summary>How wide the bar is before it opens.</summary>
    public float ExpBarMinWidth { get; set; } = Height;

    public int Exp { get; private set; }

    private Vector2 ExpBarSizeBase => new(ExpBarMinWidth, Height);

    public void SetupExp(int exp)
    {
        Exp = exp;
        expNumber.Content = $"+{exp:N0}";
        expBarSizeTarget = new Vector2(Math.Clamp(expNumber.PreferredWidth + Air + ExpBarMinWidth, LeastWidth, MostWidth), Height);
        CloseExpForce();
    }

    public void OpenExp()
    {
        if (Exp == 0) return;
        expContent.SetActive(true);
        expBar.ResizeTo(expBarSizeTarget, Time).With(Ease.OutCubic).OnFinish(() => ShowNumber(true));
    }

    /// <summary>Calls when the bar is small again, or at once when there is nothing to see.</summary>
    public void CloseExp(Action? onFinish)
    {
        ShowNumber(false);
        if (Exp == 0) onFinish?.Invoke();
        else expBar.ResizeTo(ExpBarSizeBase, Time).With(Ease.OutQuad).OnFinish(() =>
        {
            onFinish?.Invoke();
            expContent.SetActive(false);
        });
    }

    public void CloseExpForce()
    {
        expBar.Size = ExpBarSizeBase;
        expContent.SetActive(false);
        ShowNumber(false);
    }

    private void ShowNumber(bool isShown)
    {
        expIcon.SetActive(isShown);
        expNumber.SceneObject.SetActive(isShown);
    }
}

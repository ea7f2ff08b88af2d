namespace Velmo;

/// <summary>A title, a message, and two buttons: the way on at the right, the way out at the left.</summary>
public class Common2ButtonDialog : DialogBase
{
    [Part] protected readonly CustomButton positiveButton = null!;
    [Part] protected readonly CustomText? positiveButtonLabel = null;
    [Part] protected readonly CustomButton negativeButton = null!;
    [Part] protected readonly CustomText? negativeButtonLabel = null;
    [Part] private readonly CustomText? messageBodyText = null;
    private Action? onClickCancel;

    public CustomText? MessageBodyText => messageBodyText;

    protected Action? OkCallback { get; private set; }

    public override void Initialize(
        string titleKey, string messageBodyKey, string okButtonLabelKey, string cancelButtonLabelKey,
        Action? onClickOK, Action? onClickCancel, DialogSize dialogSize)
    {
        (OkCallback, this.onClickCancel) = (onClickOK, onClickCancel);
        base.Initialize(titleKey, messageBodyKey, okButtonLabelKey, cancelButtonLabelKey, onClickOK, onClickCancel, dialogSize);
        SetWording(positiveButtonLabel, okButtonLabelKey);
        positiveButton.OnClick.Add(OnClickOK);
        SetWording(negativeButtonLabel, cancelButtonLabelKey);
        negativeButton.OnClick.Add(OnClickCancel);
        SetWording(messageBodyText, messageBodyKey);
    }

    /// <summary>For a way out on which something is lost: no key leads there.</summary>
    public void LeaveByClickAlone() => negativeButton.GetComponent<ButtonKey>()!.Enabled = false;

    public virtual void OnClickOK() => CallAndClose(OkCallback);

    public virtual void OnClickCancel() => CallAndClose(onClickCancel);

    /// <summary>There is nothing to agree to: the way out stands alone in the middle, and Enter leads there as well.</summary>
    protected void ShowOnlyWayOut()
    {
        positiveButton.SceneObject.SetActive(false);
        negativeButton.SceneObject.AddComponent<ButtonKey>();
        PutInTheMiddle(negativeButton);
    }

    /// <summary>There is nothing to go back to.</summary>
    protected void ShowOnlyWayOn()
    {
        negativeButton.SceneObject.SetActive(false);
        PutInTheMiddle(positiveButton);
    }

    private static void PutInTheMiddle(CustomButton button) => button.Transform.LocalPosition = button.Transform.LocalPosition with { X = 0 };
}

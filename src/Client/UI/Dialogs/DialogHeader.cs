namespace Velmo;

/// <summary>The title of a dialog.</summary>
public sealed class DialogHeader : Component
{
    [Part] private readonly CustomText title = null!;

    public string TitleText
    {
        get => title.Content;
        set
        {
            // Else the wording of its template would come back with the first frame.
            title.UseWordingKey = false;
            title.Content = value;
        }
    }

    /// <summary>Shows the wording of this key.</summary>
    public string TitleKey
    {
        get => title.WordingKey;
        set
        {
            title.UseWordingKey = true;
            title.SetWordingText(value);
        }
    }
}

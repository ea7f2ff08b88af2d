namespace Velmo.Engine;

/// <summary>One option in the list of an open <see cref="DropDown"/>.</summary>
public class DropDownItem : Button
{
    public Text? Label { get; set; }

    /// <summary>Seen on the option that is chosen.</summary>
    public SceneObject? Mark { get; set; }
}

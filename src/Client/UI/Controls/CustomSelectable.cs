namespace Velmo.UI;

/// <summary>Something of the game that can be pressed and does nothing by itself.</summary>
public class CustomSelectable : Control;

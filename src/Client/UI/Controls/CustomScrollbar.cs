namespace Velmo.UI;

/// <summary>The game's scrollbar.</summary>
public class CustomScrollbar : Scrollbar;

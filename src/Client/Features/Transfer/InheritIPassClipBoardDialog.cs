namespace Velmo;

/// <summary>Both were copied.</summary>
public sealed class InheritIPassClipBoardDialog : InheritIPassDialog;

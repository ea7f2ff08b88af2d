namespace Velmo;

/// <summary>Asks a new player something. Whoever shows it brings the words.</summary>
public sealed class TutorialDialog : Common2ButtonDialog;

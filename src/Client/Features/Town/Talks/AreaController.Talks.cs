namespace Velmo;

/// <content>What taps on people and shops lead to.</content>
public sealed partial class AreaController
{
    private void OnClickCharacter(AreaObjectCharacter? somebody) { }

    private void OnClickShop(IAreaObjectShop shop) { }
}

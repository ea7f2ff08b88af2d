namespace Velmo;

/// <summary>The rank of a singer, and the sign that flashes when experience for it comes in.</summary>
public sealed class RankUpCharacterPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        Templates.Create<RankUpCharacter>(SceneObject).Setup(4, 11, 12, 2.5f).Forget();
        Templates.Create<RankExpIcon>(SceneObject).Play();
    }
}

/*
 * Uncovers and covers a calendar by moving one mask weight between 0 and 1 over a gradient. Setup
 * closes it, Show opens it from there, and Hide closes it again with the gradient turned round.
 * Each of them goes through Cut, which ends a running wipe and sets the starting weight. The two
 * gradients are static, so covers share them.
 */
namespace Velmo;

/// <summary>Wipes a calendar in from the left, and out to the right.</summary>
public sealed class LoginBonusFrontCover : Component
{
    private const float WipeTime = 0.25f;

    private static Texture? maskSprite;
    private static Texture? maskSpriteReverse;
    private Mask mask = null!;
    private RawImage picture = null!;
    private ScreenLayerMask cut = null!;

    /// <summary>Nothing is seen.</summary>
    public void Setup()
    {
        picture.Texture = maskSprite.OrNone() ?? (maskSprite = Draw(isReverse: false));
        Cut(0);
    }

    public void Show(Action? onFinish)
    {
        Setup();
        Wipe(1, () =>
        {
            picture.Enabled = mask.Enabled = false; // What leaps out is not cut off.
            onFinish?.Invoke();
        });
    }

    public void Hide(Action? onFinish)
    {
        picture.Texture = maskSpriteReverse.OrNone() ?? (maskSpriteReverse = Draw(isReverse: true));
        // Show leaves the mask switched off at its end. Cut switches it on again, fully open,
        // before the weight falls.
        Cut(1);
        SoundManager.Instance.PlaySEOneShot(SoundDefine.LOGIN_BONUS_TRANSITION);
        Wipe(0, onFinish);
    }

    protected override void OnCreated()
    {
        mask = this.GetComponent<Mask>()!;
        picture = this.GetComponent<RawImage>()!;
        picture.Material = new Material(Shader.Find("Velmo/Uncover"));
        cut = SceneObject.AddComponent<ScreenLayerMask>();
    }

    private void Cut(float weight)
    {
        // A wipe still under way would go on writing the weight set below.
        Motion.KillAll(this);
        picture.Enabled = mask.Enabled = true;
        cut.Weight = weight;
    }

    private void Wipe(float weight, Action? onFinish) =>
        Motion.To(() => cut.Weight, value => cut.Weight = value, weight, WipeTime).With(Ease.Linear).Named(this).On(this).OnFinish(onFinish);

    /// <summary>Bright parts come first and go last.</summary>
    private static Texture Draw(bool isReverse)
    {
        const int width = 256;
        byte[] pixels = new byte[width * 4];
        // Forward, the pixels fall from 255 at the left to 0 at the right. Reversed, they rise
        // from 0 to 255, so the right edge goes last.
        for (int i = 0; i < width; i++) pixels.AsSpan(i * 4, 4).Fill((byte)(isReverse ? i : width - 1 - i));
        var drawn = new Texture(width, 1) { Name = "calendar wipe" };
        drawn.Write(pixels);
        return drawn;
    }
}

namespace Velmo.Engine;

/// <summary>Large textures go to the graphics card over several frames.</summary>
public sealed partial class Graphics
{
    /// <summary>About two pictures of 1024 × 1024 in each frame: a fraction of a millisecond on any card, two without one.</summary>
    private const long BytesPerFrame = 8 << 20;

    private readonly Queue<Texture> uploads = new();

    /// <summary>
    /// Sends a texture ahead, a part in each frame, so that no frame waits when it is shown. Shown earlier, the rest goes at once.
    /// </summary>
    public IRequest Upload(Texture texture)
    {
        if (Device is not null) uploads.Enqueue(texture);
        return new TextureUpload(texture, Device is null);
    }

    private void SendUploads()
    {
        long left = BytesPerFrame;
        while (left > 0 && uploads.TryPeek(out Texture? texture))
        {
            if (!Device!.HasMemoryFor(texture)) return;
            if (texture.IsAlive()) left -= Device.Prepare(texture, left);
            if (texture.IsUploaded) uploads.Dequeue();
        }
    }

    private sealed class TextureUpload(Texture texture, bool isNowhere) : IRequest
    {
        public bool IsDone => isNowhere || texture.IsUploaded;
    }
}

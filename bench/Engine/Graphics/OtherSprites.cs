/*
 * Draws equal squares with SDL's renderer over OpenGL, either by one call for each square or as a
 * single indexed mesh. The constructor makes the window, the renderer, the texture and the index
 * list, which stays the same from then on. Both ways of drawing clear the picture in Begin and
 * flush in End. Waiting for the driver is left to Finish, so that it can be kept out of the
 * measured time.
 */
using SDL;
using static SDL.SDL3;

namespace Velmo.Engine.Bench;

/// <summary>The same sprites through the 2D renderer of SDL, with its own batching.</summary>
internal sealed unsafe class OtherSprites : IDisposable
{
    private readonly SDL_Window* window;
    private readonly SDL_Renderer* renderer;
    private readonly SDL_Texture* texture;
    private readonly SDL_Vertex[] vertices = new SDL_Vertex[SpriteBenchmark.Count * 4];
    private readonly int[] corners = new int[SpriteBenchmark.Count * 6];
    private readonly delegate* unmanaged<void> finish;

    public OtherSprites()
    {
        // The hint has to come before the video subsystem starts, because the driver is chosen
        // then.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_GL_ResetAttributes();
        window = SDL_CreateWindow("Benchmark"u8, SpriteBenchmark.Width, SpriteBenchmark.Height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        renderer = SDL_CreateRenderer(window, "opengl"u8);
        if (renderer is null) throw new InvalidOperationException(SDL_GetError());
        // Looked up after the renderer has made its OpenGL context, since the lookup can depend on
        // one.
        finish = (delegate* unmanaged<void>)SDL_GL_GetProcAddress("glFinish"u8);

        const int size = SpriteBenchmark.Size;
        texture = SDL_CreateTexture(
            renderer, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC, size, size);
        byte[] pixels = Enumerable.Repeat((byte)200, size * size * 4).ToArray();
        // The last argument is the length of a row in bytes, 8 * 4 = 32.
        fixed (byte* first = pixels) SDL_UpdateTexture(texture, null, (nint)first, size * 4);
        // The pixels hold 200 in all four channels, which is white at an alpha of 200/255 in
        // premultiplied form.
        SDL_SetTextureBlendMode(texture, SDL_BlendMode.SDL_BLENDMODE_BLEND_PREMULTIPLIED);
        for (int i = 0; i < SpriteBenchmark.Count; i++)
        {
            // Two triangles share the corners 0 and 2; square 1 gets 4, 5, 6 and 4, 6, 7.
            int[] quad = [0, 1, 2, 0, 2, 3];
            for (int corner = 0; corner < 6; corner++) corners[i * 6 + corner] = i * 4 + quad[corner];
        }
    }

    public void DrawTextures(Vector2[] places)
    {
        Begin();
        foreach (Vector2 place in places)
        {
            var to = new SDL_FRect { x = place.X, y = place.Y, w = SpriteBenchmark.Size, h = SpriteBenchmark.Size };
            SDL_RenderTexture(renderer, texture, null, &to);
        }

        End();
    }

    /// <summary>
    /// Expects exactly SpriteBenchmark.Count places, because the whole vertex and index arrays are
    /// submitted.
    /// </summary>
    public void DrawGeometry(Vector2[] places)
    {
        Begin();
        var white = new SDL_FColor { r = 1, g = 1, b = 1, a = 1 };
        for (int i = 0; i < places.Length; i++)
        {
            for (int corner = 0; corner < 4; corner++)
            {
                // The corners go (0,0), (0,1), (1,1), (1,0), the order that the index list counts
                // on.
                float x = corner < 2 ? 0 : 1, y = corner is 1 or 2 ? 1 : 0;
                vertices[i * 4 + corner] = new SDL_Vertex
                {
                    position = new SDL_FPoint { x = places[i].X + x * SpriteBenchmark.Size, y = places[i].Y + y * SpriteBenchmark.Size },
                    color = white,
                    tex_coord = new SDL_FPoint { x = x, y = y },
                };
            }
        }

        fixed (SDL_Vertex* first = vertices)
        fixed (int* firstCorner = corners)
            SDL_RenderGeometry(renderer, texture, first, vertices.Length, firstCorner, corners.Length);
        End();
    }

    public void Finish() => finish();

    public void Dispose()
    {
        // This frees the renderer's texture too, so the texture has no call of its own.
        SDL_DestroyRenderer(renderer);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private void Begin()
    {
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        SDL_RenderClear(renderer);
    }

    /// <summary>
    /// SDL queues its commands; without the flush, their batching would fall outside the measured
    /// call.
    /// </summary>
    private void End() => SDL_FlushRenderer(renderer);
}

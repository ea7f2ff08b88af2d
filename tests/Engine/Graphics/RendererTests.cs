namespace Velmo.Engine.Tests;

public class RendererTests : GameTest
{
    /// <summary>Changing the shared material changes all its users; touching a renderer's own one parts it from them.</summary>
    [Fact]
    public void Materials_are_shared_until_one_is_touched()
    {
        var shared = new Material(Shader.Default);
        shared.Values.Set("_Weight", 1);
        SpriteRenderer[] sprites = [Add(), Add()];
        foreach (SpriteRenderer it in sprites) it.SharedMaterial = shared;

        sprites[0].Material.Values.Set("_Weight", 2);
        shared.Values.Set("_Weight", 3);
        sprites[0].Material.Values.Set("_Alpha", 4);
        Assert.Equal([2, 3], sprites.Select(it => it.SharedMaterial!.Values.Float("_Weight")));
        Assert.Equal([4, 0], sprites.Select(it => it.SharedMaterial!.Values.Float("_Alpha")));

        static SpriteRenderer Add() => new SceneObject("Sprite").AddComponent<SpriteRenderer>();
    }

    /// <summary>Hidden and shown again within a frame, each is still drawn once and in its old place.</summary>
    [Fact]
    public void Renderers_keep_their_sequence()
    {
        SpriteRenderer[] sprites = [.. Enumerable.Range(0, 4).Select(_ => new SceneObject("Sprite").AddComponent<SpriteRenderer>())];
        sprites[1].Enabled = false;
        sprites[1].Enabled = true;
        sprites[2].SceneObject.SetActive(false);
        sprites[0].SceneObject.DestroyImmediate();
        Assert.Equal([sprites[1], sprites[3]], Game.Graphics.Renderers.Items.ToArray());
    }
}

/*
 * Checks how a bundle of packed files hands out assets: lookup by name and kind, files that refer
 * to their neighbours, damage, unloading and loading in the background. Tests mostly build small
 * files in memory and give them to Pack, which writes them as one archive to a temporary path and
 * opens it; then they ask the bundle for assets. Failures that a test expects are collected with
 * TakeErrors, so their number matters as much as the null that a failed load returns. The path is
 * shared within a test, so a second Pack writes over the file of the first.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace Velmo.Engine.Tests.Assets;

public class AssetSetTests : GameTest
{
    /// <summary>
    /// Four bytes for each pixel make this two pixels wide and one high. The atlas tests depend on
    /// that size when they decide which areas fit.
    /// </summary>
    private static readonly byte[] Picture = PictureFile.WritePng([255, 0, 0, 255, 0, 255, 0, 255], 2, 1);

    /// <summary>
    /// xUnit makes a new instance for each test, so each gets a directory of its own. The file name
    /// "songs" shows up in the messages asserted below.
    /// </summary>
    private readonly string path = Path.Combine(Directory.CreateTempSubdirectory("velmo").FullName, "songs");

    public override void Dispose()
    {
        Directory.Delete(Path.GetDirectoryName(path)!, recursive: true);
        base.Dispose();
    }

    [Fact]
    public void Assets_are_found_by_name_and_kind_and_are_always_the_same_object()
    {
        Bundle bundle = Pack(("music/jacket.png", Picture), ("music/jacket.txt", "a ferry"u8.ToArray()), ("other.txt", "x"u8.ToArray()));
        Texture jacket = bundle.Load<Texture>("jacket")!;
        Assert.Equal((2, "jacket"), (jacket.Width, jacket.Name));
        Assert.Same(jacket, bundle.Load<Texture>("jacket.png"));
        Assert.Same(jacket, bundle.Load<Texture>("music/jacket"));
        // The full name with its extension picks the picture even when only the base type is asked
        // for, though jacket.txt has the same short name.
        Assert.Same(jacket, bundle.Load<EngineObject>("music/jacket.png"));
        Assert.Equal("a ferry", bundle.Load<TextAsset>("jacket")!.Text);
        // A file of this name exists but is a text, so the wrong kind gives null, while Contains
        // looks at the name alone.
        Assert.Null(bundle.Load<Texture>("other"));
        Assert.True(bundle.Contains("other"));
        Assert.False(bundle.Contains("none"));
        // The folder leaves out other.txt and the kind leaves out jacket.png.
        Assert.Equal(["jacket"], bundle.LoadAll<TextAsset>("music").Select(text => text.Name));
    }

    [Fact]
    public void An_atlas_names_the_parts_of_the_picture_beside_it()
    {
        byte[] names = SpriteAtlasFile.Write(2, [("left", new PixelArea(0, 0, 1, 1), 0), ("all", new PixelArea(0, 0, 2, 1), 3)]);
        Bundle bundle = Pack(("icons.png", Picture), ("icons.atlas", names), ("icons2.atlas", names));

        Sprite all = bundle.Load<SpriteAtlas>("icons")!.Find("all")!;
        // The single border number 3 counts for all four sides, hence Vector4(3).
        Assert.Equal((bundle.Load<Texture>("icons"), new PixelArea(0, 0, 2, 1), new Vector4(3), 0.01f), (all.Texture, all.Area, all.Border, all.Size.X));

        // There is no icons2.png beside this atlas, so the load gives null and reports one error.
        Assert.Null(bundle.Load<SpriteAtlas>("icons2"));
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// The picture is 2 by 1. The first area begins at 1 and is 2 wide, so it would end at 3. The
    /// second has a negative width. In the third, 2147483647 + 2 overflows an int and turns
    /// negative, which would slip past a plain comparison of the sum. The fourth number does not
    /// fit an int at all.
    /// </summary>
    [Theory]
    [InlineData("1 0 2 1")]
    [InlineData("0 0 -1 1")]
    [InlineData("2147483647 0 2 1")]
    [InlineData("99999999999 0 2 1")]
    public void An_atlas_that_leaves_its_picture_is_damaged(string area)
    {
        Bundle bundle = Pack(("icons.png", Picture), ("icons.atlas", Encoding.UTF8.GetBytes($"2\nfar {area}")));
        Assert.Null(bundle.Load<SpriteAtlas>("icons"));
        // The second attempt gives null again but must not report again: one error for both loads.
        Assert.Null(bundle.Load<SpriteAtlas>("icons"));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_template_uses_the_files_that_lie_beside_it()
    {
        Bundle bundle = Pack(
            ("effects/spark.png", Picture),
            ("effects/Spark.xml", "<Image sprite='spark'/>"u8.ToArray()),
            ("effects/Fire.xml", "<Part><Spark name='a'/><Spark name='b'/></Part>"u8.ToArray()),
            ("Broken.xml", "<Part>\n<Smoke/></Part>"u8.ToArray()));
        // Fire uses Spark as an element, and Spark names the picture "spark"; both are found in
        // the folder effects. The texture reached through the created object must be the one the
        // bundle itself returns, not a second copy.
        SceneObject fire = bundle.Load<Template>("Fire")!.Create();
        Assert.Same(bundle.Load<Texture>("spark"), fire.FindByPath("b")!.GetComponent<Image>()!.Sprite!.Texture);
        Assert.Same(bundle.Load<Template>("Fire"), bundle.Load<Template>("effects/Fire"));
        Assert.Null(bundle.Load<Template>("Broken"));
        Assert.Equal("Broken.xml of songs is damaged: Broken.xml(2): There is no component or template \"Smoke\"", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_material_names_its_shader_its_values_and_the_pictures_beside_it()
    {
        Bundle bundle = Pack(
            ("live/ribbon.png", Picture),
            ("live/Ribbon.glsl", "#pass blend\nvec4 paint() { return picture(uv); }"u8.ToArray()),
            ("live/LongNote.material", "Velmo/Ribbon\n_MainTex ribbon\n_Weight 0.5\n_Range 1 2 3 -4\n_Tint #ff000080\n"u8.ToArray()),
            ("Torn.material", "Velmo/Default\n_MainTex nowhere"u8.ToArray()));
        // The result is dropped; the call is there to load live/Ribbon.glsl before the material
        // asks for its shader as Velmo/Ribbon.
        bundle.LoadAll<Shader>();
        Material material = bundle.Load<Material>("LongNote")!;
        Assert.Equal("Velmo/Ribbon", material.Shader.Name);
        Assert.Same(bundle.Load<Texture>("ribbon"), material.Values.Texture("_MainTex"));
        // One number is read as a float, four as a vector and a # value as a colour, whose first
        // pair ff gives a red of 1.
        Assert.Equal((0.5f, new Vector4(1, 2, 3, -4), 1), (material.Values.Float("_Weight"), material.Values.Vector("_Range"), material.Values.Color("_Tint").R));
        Assert.Null(bundle.Load<Material>("Torn"));
        Assert.Contains("nowhere", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_list_of_shaders_with_a_wrong_letter_is_damaged()
    {
        Bundle bundle = Pack(("live.shaders", "Velmo/Default mesj"u8.ToArray()));
        Assert.Null(bundle.Load<ShaderVariantCollection>("live"));
        Assert.StartsWith("live.shaders of songs is damaged: ", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void What_was_taken_before_the_end_lives_on_unless_it_goes_too()
    {
        Bundle bundle = Pack(("a.png", Picture), ("b.png", Picture));
        Texture a = bundle.Load<Texture>("a")!;
        Texture b = bundle.Load<Texture>("b")!;
        bundle.Unload(b);
        // Unloading the same asset twice must do no harm.
        bundle.Unload(b);
        Step();
        Assert.False(b.IsAlive());
        Assert.NotSame(b, bundle.Load<Texture>("b"));
        // Closing without the assets leaves a alive for whoever holds it, but the closed bundle no
        // longer hands it out.
        bundle.Close(withAssets: false);
        Assert.True(a.IsAlive());
        Assert.Null(bundle.Load<Texture>("a"));

        Bundle again = Pack(("a.png", Picture));
        a = again.Load<Texture>("a")!;
        again.Close(withAssets: true);
        Assert.False(a.IsAlive());
    }

    /// <summary>What it misses then looks like damage.</summary>
    [Fact]
    public void Whoever_still_reads_in_a_closed_bundle_ends_quietly()
    {
        using ManualResetEventSlim isReading = new(), isClosed = new();
        // The reader signals that it has begun, then blocks until the bundle is closed. Its nested
        // load then finds nothing, and reading Text from null throws inside the format.
        AssetFormats.Add(".slow", (set, _, _) =>
        {
            isReading.Set();
            isClosed.Wait();
            return set.Load<TextAsset>("b")!.Text;
        });
        Bundle bundle = Pack(("a.slow", []), ("b.txt", [1]));
        LoadRequest<string> reading = bundle.LoadAsync<string>("a");
        // Without this wait the bundle could be closed before the reader has started, and the test
        // would miss the case it is about.
        isReading.Wait(TestContext.Current.CancellationToken);
        bundle.Close(withAssets: false);
        isClosed.Set();
        Assert.Null(Wait(reading).Result);
    }

    [Fact]
    public void Unused_assets_are_freed_and_held_ones_stay_the_same()
    {
        Bundle bundle = Pack(("held.png", Picture), ("dropped.png", Picture));
        Texture held = bundle.Load<Texture>("held")!;
        WeakReference dropped = LoadAndDrop(bundle);
        // The variable held is used again below, which keeps its texture reachable during this
        // call; nothing but the weak reference points to the other one.
        AssetSet.FreeUnused();
        Assert.False(dropped.IsAlive);
        Assert.Same(held, bundle.Load<Texture>("held"));
    }

    [Fact]
    public void A_load_in_the_background_is_there_at_the_beginning_of_a_frame()
    {
        LoadRequest<Bundle> opening = Wait(OpenAsync());
        LoadRequest<Texture> loading = Wait(opening.Result!.LoadAsync<Texture>("a"));
        Assert.Same(opening.Result.Load<Texture>("a"), loading.Result);

        LoadRequest<Bundle> OpenAsync()
        {
            // Packs only to put the file on disk, then closes that bundle, so that the
            // asynchronous open starts afresh.
            Pack(("a.png", Picture)).Close(withAssets: true);
            return Bundle.OpenAsync(path, Bundle.HeaderSize);
        }
    }

    [Fact]
    public void Damage_gives_one_clear_line_and_no_crash()
    {
        byte[] sound = [0, 0, 0, 0, .. BundleWriter.Write([("a.txt", new byte[300]), ("b.cues", [1, 2, 3])])];
        List<LogLine> lines = [];
        Log.Written += lines.Add;
        FileStore.Write(path, sound);
        Assert.Null(Bundle.Open(path, Bundle.HeaderSize)!.Load<CueSheet>("b"));

        byte[] scrambled = [.. sound];
        // Leaves the four header bytes as they are and changes the 128 bytes after them.
        for (int i = 4; i < 132; i++) scrambled[i] ^= 0x5A;
        FileStore.Write(path, scrambled);
        Assert.Null(Bundle.Open(path, Bundle.HeaderSize));
        // A zip archive has its directory at the end, so the first 200 bytes alone cannot be
        // opened.
        FileStore.Write(path, sound.AsSpan(0, 200));
        Assert.Null(Bundle.Open(path, Bundle.HeaderSize));
        Assert.Null(Bundle.Open(path + "missing"));

        Log.Written -= lines.Add;
        // Four lines are logged but only the one about b.cues is an error; the three failed opens
        // return null and log a line that names the bundle.
        Assert.Contains("b.cues", Assert.Single(TakeErrors()));
        Assert.Equal(4, lines.Count);
        Assert.All(lines[1..], line => Assert.StartsWith("The bundle songs", line.Text));
    }

    /// <summary>A few kilobytes each, which ask for 14 GB, 900 MB and 700 MB.</summary>
    [Fact]
    public void Files_that_claim_to_be_huge_are_refused_before_they_get_memory()
    {
        byte[] picture = [.. Picture];
        // In a PNG the width lies at byte 16 and the height at byte 20, both big-endian. The
        // checksum at byte 29 covers the 17 bytes from 12 on, so it must be computed again, or the
        // file would be refused for its checksum and not for its size.
        BinaryPrimitives.WriteInt32BigEndian(picture.AsSpan(16), 60_000);
        BinaryPrimitives.WriteInt32BigEndian(picture.AsSpan(20), 60_000);
        BinaryPrimitives.WriteUInt32BigEndian(picture.AsSpan(29), Checksum(picture.AsSpan(12, 17)));
        byte[] sound = new CueSheetWriter().Add(new CueSource("a", new float[960], 2)).ToArray();
        BinaryPrimitives.WriteInt32LittleEndian(sound.AsSpan(12), 3600 * AudioFormat.SampleRate);
        Bundle bundle = Pack(("a.png", picture), ("a.cues", sound), ("b.txt", [1]));
        byte[] archive = File.ReadAllBytes(path);
        // This signature opens an entry in the directory of a zip, and 24 bytes further on stands
        // the unpacked size.
        int entry = archive.AsSpan().LastIndexOf("PK\x01\x02"u8);
        BinaryPrimitives.WriteInt32LittleEndian(archive.AsSpan(entry + 24), 900_000_000);
        FileStore.Write(path, archive);

        long before = GC.GetAllocatedBytesForCurrentThread();
        // A refused picture gives a texture 64 wide instead of null, whereas the sheet and the
        // text give null. Each of the three reports an error.
        Assert.Equal(64, bundle.Load<Texture>("a")!.Width);
        Assert.Null(bundle.Load<CueSheet>("a"));
        Assert.Null(Bundle.Open(path, Bundle.HeaderSize)!.Load<TextAsset>("b"));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000_000);
        Assert.Equal(3, TakeErrors().Length);
    }

    [Fact]
    public void The_same_files_give_the_same_bytes()
    {
        (string, byte[])[] files = [("a.png", Picture), ("b/c.txt", [1, 2, 3])];
        Assert.Equal(BundleWriter.Write(files), BundleWriter.Write(files));
    }

    /// <summary>
    /// Kept out of line so that no reference to the texture lingers in the frame of the calling
    /// test, which would keep it from being freed.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference LoadAndDrop(Bundle bundle) => new(bundle.Load<Texture>("dropped"));

    /// <summary>As PNG has it.</summary>
    private static uint Checksum(ReadOnlySpan<byte> data)
    {
        // CRC-32 bit by bit: it starts with all ones, takes the lowest bit first and inverts the
        // result. The constant is the polynomial in reversed bit order, to match the shift to the
        // right.
        uint sum = uint.MaxValue;
        foreach (byte value in data)
        {
            sum ^= value;
            for (int bit = 0; bit < 8; bit++) sum = (sum & 1) == 0 ? sum >> 1 : (sum >> 1) ^ 0xEDB88320;
        }

        return ~sum;
    }

    private Bundle Pack(params (string Name, byte[] Data)[] files)
    {
        // Four header bytes go before the archive, and Open is told to skip them through
        // HeaderSize.
        FileStore.Write(path, [16, 0, 0, 0, .. BundleWriter.Write(files)]);
        return Bundle.Open(path, Bundle.HeaderSize)!;
    }

    private LoadRequest<T> Wait<T>(LoadRequest<T> request) where T : class
    {
        Until(() => request.IsDone);
        return request;
    }
}

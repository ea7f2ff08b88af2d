/*
 * Checks how asset catalogues pass through BinarySerializer and how a bundle element copies
 * another. The first test fixes the key order and values too large for a signed 32-bit number, the
 * second the difference between a missing map and an empty one, the third who owns the dependency
 * array. The tests build their own records and share no state.
 */
using System.Text;
using Kt;

namespace Velmo.Model.Tests.Assets;

public sealed class CatalogueTests
{
    [Fact]
    public void Catalogues_keep_their_keys_in_order()
    {
        var info = new AssetBundleInfo { version = "1",
            bundles = new() { ["a"] = new AssetBundleElement { crc = uint.MaxValue, fileSize = 1L << 40, isBuiltin = true } } };
        byte[] bytes = BinarySerializer.Serialize(info);
        // Latin-1 turns each byte into one character, so the position of a key in the text is its
        // position in the bytes, even among binary numbers.
        string text = Encoding.Latin1.GetString(bytes);
        string[] keys =
        [
            "version", "bundles", "bundleName", "cacheFileName", "cacheDirectoryName",
            "hash", "category", "crc", "fileSize", "dependencies", "paths", "isBuiltin",
        ];
        Assert.Equal(keys, keys.OrderBy(key => text.IndexOf(key, StringComparison.Ordinal)));
        Assert.Equal(0x82, bytes[0]);

        AssetBundleElement read = BinarySerializer.Deserialize<AssetBundleInfo>(bytes)!.bundles!["a"];
        Assert.Equal((uint.MaxValue, 1L << 40, true, null), (read.crc, read.fileSize, read.isBuiltin, read.dependencies));
    }

    [Fact]
    public void A_catalogue_without_bundles_has_no_map_while_a_new_one_is_empty()
    {
        // 0x80 is a map without entries. The key is missing, so the empty map that a new record
        // starts with must not survive the reading.
        Assert.Null(BinarySerializer.Deserialize<AssetBundleInfo>(new byte[] { 0x80 })!.bundles);
        Assert.Null(BinarySerializer.Deserialize<EditorAssetBundleInfo>(new byte[] { 0x80 })!.bundles);
        Assert.Empty(new AssetBundleInfo().bundles!);
        Assert.Empty(new EditorAssetBundleInfo().bundles!);
    }

    [Fact]
    public void A_copy_has_dependencies_of_its_own_and_keeps_old_ones_when_there_are_none()
    {
        var source = new AssetBundleElement { bundleName = "a", dependencies = ["b"] };
        var copy = new AssetBundleElement(source);
        source.dependencies[0] = "c";
        Assert.Equal(["b"], copy.dependencies!);

        // An empty array leaves the copy's "b" in place, while the name still changes from "a" to
        // "d".
        copy.Copy(new AssetBundleElement { bundleName = "d", dependencies = [] });
        Assert.Equal(("d", "b"), (copy.bundleName, copy.dependencies![0]));
    }
}

/*
 * Works out which asset bundles a live needs, in two lists that must be fetched in order. The
 * first holds the background or, for a music video, its data. The second can only be complete once
 * that data is there, because NamesOfPeople reads it to learn what the show uses. Empty names and
 * repeats are dropped from the second list, so its sources may overlap.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Names the bundles that a live opens, so that they can be fetched before it begins.</summary>
public static class BootAssetUtility
{
    private const string Default = "default";

    /// <summary>The bundle with the sounds of touched notes.</summary>
    public static string TapSounds => AssetBundleNames.GetLiveTapSeName(LiveDebugSettings.SeType.ToString().ToLowerInvariant());

    /// <summary>Pictures and films behind the notes. What the rest needs may be written in them.</summary>
    public static List<string> GetPreDownloadAssetBundleNameList(BootDataBase? bootData)
    {
        // Without boot data, or for a concert, there is nothing to fetch beforehand.
        if (bootData is not LiveBootDataBase live) return [];
        int song = live.MusicData?.Music?.id ?? 0;
        // A music video needs no default background, only the data that names the rest.
        if (live.MusicCategory == MusicCategory.mv) return [MusicVideoBundles.DataOf(song)];

        List<string> names = [AssetBundleNames.GetLive2dModeBackGroundAssetBundleName(Default)];
        // Padded to four digits: song 7 becomes "0007", and 12345 stays as it is.
        string number = song.ToString("0000", CultureInfo.InvariantCulture);
        // At most one of these three applies; any other category keeps the default background
        // alone.
        if (live.MusicCategory == MusicCategory.mv_2d) names.Add(AssetBundleNames.Get2DModeVelmoMVAssetBundleName(number));
        if (live.MusicCategory == MusicCategory.image) names.Add(AssetBundleNames.Get2DModeImageAssetBundleName(number));
        if (live.MusicCategory == MusicCategory.original) names.Add(AssetBundleNames.Get2DModeOriginalMVAssetBundleName(number));
        return names;
    }

    /// <summary>Everything else, each name once.</summary>
    public static List<string> GetDownloadAssetBundleNameList(BootDataBase? bootData) => bootData is LiveBootDataBase live
        ? [.. NamesOfPeople(live).Concat(live.LiveEventData.Cutins.SelectMany(static cutin => cutin.GetAssetBundleNames())).Concat(CommonNames)
            .Concat(NamesOfSong(live.MusicData)).Where(static name => name.Length > 0).Distinct()]
        : (bootData as VirtualLiveBootData)?.GetDownloadAssetBundleNameList() ?? [];

    /// <summary>
    /// Needed whatever the song or the deck. It is put together at each call, so the tap sounds
    /// follow the present setting.
    /// </summary>
    private static IEnumerable<string> CommonNames =>
    [
        LiveConfig.NoteBundleName, LiveConfig.EffectBundleName, LiveConfig.ResultBundleName, LiveConfig.CutinBundleName,
        AssetBundleNames.GetCharacterThumbnailName(), AssetBundleNames.GetLiveSEBundleName(Default), TapSounds,
        LiveConfig.FeverBundleName,
    ];

    /// <summary>On a stage they dance, otherwise they are seen as cut-outs.</summary>
    private static IEnumerable<string> NamesOfPeople(LiveBootDataBase live)
    {
        if (live.MusicCategory == MusicCategory.mv)
        {
            // If the data cannot be loaded, the show adds no names, but the models of the live are
            // still listed.
            int song = live.MusicData?.Music?.id ?? 0;
            IEnumerable<string> show = MusicVideoBundles.Load(song) is { } data ? MusicVideoBundles.NamesOf(song, data) : [];
            return show.Concat(live.LiveModelData?.AssetBundleNameLists ?? []);
        }

        // An original video adds no singers, yet the deck's cut-outs are still needed.
        IEnumerable<string> singers = live.MusicCategory != MusicCategory.original ? LiveSingers.NamesOf(live) : [];
        // Empty places in the deck and members without a card yield null, which OfType drops.
        return (live.DeckData?.Members ?? []).Select(static member => member?.MasterCard?.assetbundleName).OfType<string>()
            .Select(AssetBundleNames.GetMemberCutOutName).Concat(singers);
    }

    private static IEnumerable<string> NamesOfSong(LiveMusicData? song)
    {
        // Fetched even when no song is known.
        yield return AssetBundleNames.GetLiveMusicScoreName("tutorial");
        if (song?.Music is not { } music) yield break;
        yield return AssetBundleNames.GetLiveMusicScoreName(music.id);
        yield return AssetBundleNames.GetMusicJacketName(music.assetbundleName);
        yield return AssetBundleNames.GetLiveMusicName(music.assetbundleName);
        // The vocal is a bundle of its own beside the song's, and some songs come without one.
        if (song.Vocal is { } vocal) yield return AssetBundleNames.GetLiveMusicName(vocal.assetbundleName);
    }
}

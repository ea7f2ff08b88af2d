namespace Velmo.Content.Concerts;

/// <summary>What somebody of a band plays. The step that plays it has the same name.</summary>
/// <param name="Item">The number of its model.</param>
internal sealed record Instrument(string Step, int Item, ModelPrefabType Body)
{
    public static readonly IReadOnlyDictionary<string, Instrument> All = ((Instrument[])
    [
        new("sing", 1, ModelPrefabType.Default), new("guitar", 2, ModelPrefabType.Guitar), new("bass", 3, ModelPrefabType.Guitar), new("keys", 4, ModelPrefabType.Sit),
        new("drums", 5, ModelPrefabType.Sit),
    ]).ToDictionary(static it => it.Step);

    public bool IsSeated => Body == ModelPrefabType.Sit;
}

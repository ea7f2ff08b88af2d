/*
 * Checks the collection helpers on small in-memory data: a bounded stack, Distinct by key, a list
 * that turns into a lookup table, ForEach with an index, and seeded shuffling and picking. Each
 * test builds its own input and shares no state with the others. The seeded draws are compared
 * with literal results, so changing the order or number of random steps breaks them even if the
 * spread stays fair.
 */
using Kt;
using Velmo.Extensions;

namespace Velmo.Model.Tests.Common;

public class CollectionTests
{
    /// <summary>
    /// With room for 16, the 17th push drops the 1, so index 0 holds 2. With room for 0 nothing is
    /// kept, and Peek and Pop give 0 instead of throwing.
    /// </summary>
    [Theory]
    [InlineData(16, 17, 16, 17, 2)]
    [InlineData(3, 2, 2, 2, 1)]
    [InlineData(0, 5, 0, 0, null)]
    public void A_full_stack_forgets_its_oldest_entry(int capacity, int pushes, int count, int top, int? oldest)
    {
        var stack = new LimitedStack<int>(capacity);
        for (int i = 1; i <= pushes; i++) stack.Push(i);

        Assert.Equal((count, top), (stack.Count, stack.Peek()));
        if (oldest.HasValue) Assert.Equal(oldest, stack[0]);
        Assert.Equal(top, stack.Pop());
        Assert.Equal(Math.Max(0, count - 1), stack.Count);
        // After the pop, Count is the index of the slot just emptied, which must be out of reach.
        Assert.Throws<ArgumentOutOfRangeException>(() => stack[stack.Count]);
    }

    [Fact]
    public void The_first_element_of_each_key_stays()
    {
        string[] words = ["one", "three", "two", "seven", "eleven"];
        Assert.Equal(["one", "three", "eleven"], IEnumerableExtensions.Distinct(words, word => word.Length));
        // The cast boxes each letter, so equal keys are different objects and must be compared
        // with Equals, not by reference.
        Assert.Equal(["one", "three", "seven", "eleven"], IEnumerableExtensions.Distinct(words, word => (object)word[0]));
    }

    [Fact]
    public void A_list_of_entries_becomes_a_table_once()
    {
        // Both entries have key 1, so the first GetTable throws. That failure must leave nothing
        // behind, as the next call has to succeed.
        var dictionary = new SerializableDictionary<int, string, KeyAndValue<int, string>> { list = [new(1, "a"), new(1, "b")] };
        Assert.Throws<ArgumentException>(dictionary.GetTable);

        dictionary.list.RemoveAt(1);
        Assert.Equal("a", dictionary.GetTable()[1]);
        // The table was kept by the call before, so emptying the list no longer changes it.
        dictionary.list.Clear();
        Assert.Single(dictionary.GetTable());
    }

    [Fact]
    public void Each_element_comes_with_its_place()
    {
        var heard = new List<string>();
        new[] { "a", "b" }.ForEach((element, index) => heard.Add(element + index));
        Assert.Equal(["a0", "b1"], heard);
    }

    // Stored results and other players' machines rely on these very draws.
    [Fact]
    public void Draws_are_the_same_on_every_machine()
    {
        Assert.Equal([7, 0, 3, 5, 6, 1, 2, 4], ArrayUtility.Shuffle(Enumerable.Range(0, 8).ToArray()));
        Assert.Equal([3, 1, 7, 5, 0, 4, 6, 2], ArrayUtility.Shuffle(Enumerable.Range(0, 8).ToArray(), seed: 7));
        Assert.Equal([2, 2, 2, 0, 1, 1, 2, 1, 2, 2], Enumerable.Range(0, 10).Select(seed => ArrayUtility.WeightedPick([1, 2, 3], seed)));
    }

    [Theory]
    [InlineData(new[] { 0, 0, 5 }, 2)]
    [InlineData(new[] { 0, 0 }, 0)]
    [InlineData(new int[0], 0)]
    public void A_weight_of_0_is_never_drawn(int[] weights, int expected)
    {
        // The seeds run from -1 to 48, so a negative seed is covered too.
        Assert.All(Enumerable.Range(-1, 50), seed => Assert.Equal(expected, ArrayUtility.WeightedPick(weights, seed)));
    }

    [Fact]
    public void Weights_decide_how_often_an_entry_is_drawn()
    {
        var counts = new int[3];
        for (int seed = 0; seed < 10_000; seed++) counts[ArrayUtility.WeightedPick([1, 2, 7], seed)]++;
        // A count divided by 100 is a percentage of the 10,000 draws. Rounding leaves some slack:
        // weight 7 of 10 may come up 6,950 to 7,050 times.
        Assert.Equal([10, 20, 70], counts.Select(count => (int)Math.Round(count / 100.0)));
    }
}

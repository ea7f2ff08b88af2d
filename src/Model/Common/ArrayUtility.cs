using Velmo.Shared;

namespace Kt;

/// <summary>Draws that come out the same on every player's machine for one seed.</summary>
public static class ArrayUtility
{
    /// <summary>Shuffles the array itself and returns it.</summary>
    public static T[] Shuffle<T>(T[] array, int seed = -1)
    {
        var random = new SeededRandom(seed);
        for (int i = 0; i < array.Length; i++)
        {
            int other = random.Next(i, array.Length);
            (array[i], array[other]) = (array[other], array[i]);
        }

        return array;
    }

    /// <summary>Draws an index, each as likely as its weight; 0 when no entry weighs anything.</summary>
    public static int WeightedPick(int[] array, int seed = -1)
    {
        int target = new SeededRandom(seed).Next(0, array.Sum());
        for (int i = 0; i < array.Length; i++)
        {
            if (target < array[i]) return i;
            target -= array[i];
        }

        return 0;
    }
}

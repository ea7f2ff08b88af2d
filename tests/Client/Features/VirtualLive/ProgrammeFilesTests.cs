/*
 * Serves a programme cut off after every possible number of bytes, once with a number too large,
 * and once whole. Check does this for talks and for songs: it writes the object as JSON, puts all
 * variants into one bundle named after the type, fetches it and reads one after the other.
 */
using System.Text;

namespace Velmo.Client.Tests;

/// <summary>What the hall reads of a concert before it opens.</summary>
public sealed class ProgrammeFilesTests : DeliveryTest
{
    [Fact]
    public void A_programme_that_breaks_off_anywhere_or_has_an_endless_number_is_one_line_in_the_log()
    {
        // The 0.3 is needed here and below, as it is the text that Check replaces by the endless
        // number.
        Check(new MasterOfCeremonyData { Id = "talk", characterTalkEvents = [new() { Serif = "Good evening, harbour!", Duration = 0.3f }], aisacEvents = [new()] });
        Check(new LivePerformanceData { id = "song", avatarEvents = [new(8, 0.5f, 6, loopBars: 2, offset: 0.3f)], jumpEvents = [new()] });

        void Check<T>(T programme) where T : class
        {
            string bundle = typeof(T).Name;
            string text = Json.Write(programme);
            byte[] whole = Encoding.UTF8.GetBytes(text);
            // 1e99 is beyond what a float can hold. Its file is called -1, so that one loop covers
            // it together with the lengths from 0 up.
            Server.Add(bundle, [("-1.json", Encoding.UTF8.GetBytes(text.Replace("0.3", "1e99"))), .. Enumerable.Range(0, whole.Length + 1).Select(length => ($"{length}.json", whole[..length]))]);
            Open();
            Fetch(1, null, bundle);
            for (int length = -1; length < whole.Length; length++)
            {
                Assert.Null(Read(length));
                Assert.Single(TakeErrors());
            }

            Assert.Equal(text, Json.Write(Read(whole.Length)));

            T? Read(int length)
            {
                Task<T?> read = BundleRecord.Load<T>(bundle, $"{length}");
                Until(() => read.IsCompleted);
                // Would throw again what the loader threw, so a broken file has to end as null and
                // a line in the log.
                return read.GetAwaiter().GetResult();
            }
        }
    }
}

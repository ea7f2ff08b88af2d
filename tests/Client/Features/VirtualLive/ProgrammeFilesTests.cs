using System.Text;

namespace Velmo.Client.Tests;

/// <summary>What the hall reads of a concert before it opens.</summary>
public sealed class ProgrammeFilesTests : DeliveryTest
{
    [Fact]
    public void A_programme_that_breaks_off_anywhere_is_one_line_in_the_log()
    {
        Check(new MasterOfCeremonyData { Id = "talk", characterTalkEvents = [new() { Serif = "Good evening, harbour!", Duration = 2 }], aisacEvents = [new()] });
        Check(new LivePerformanceData { id = "song", avatarEvents = [new(8, 0.5f, 6, loopBars: 2, offset: 0.3f)], jumpEvents = [new()] });

        void Check<T>(T programme) where T : class
        {
            string bundle = typeof(T).Name;
            byte[] whole = Encoding.UTF8.GetBytes(Json.Write(programme));
            Server.Add(bundle, [.. Enumerable.Range(0, whole.Length + 1).Select(length => ($"{length}.json", whole[..length]))]);
            Open();
            Fetch(1, null, bundle);
            for (int length = 0; length < whole.Length; length++)
            {
                Assert.Null(Read(length));
                Assert.Single(TakeErrors());
            }

            Assert.Equal(Json.Write(programme), Json.Write(Read(whole.Length)));

            T? Read(int length)
            {
                Task<T?> read = BundleRecord.Load<T>(bundle, $"{length}");
                Until(() => read.IsCompleted);
                return read.GetAwaiter().GetResult();
            }
        }
    }
}

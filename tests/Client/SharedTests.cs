using System.Reflection;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestFramework(typeof(Velmo.Client.Tests.SharedTests))]

namespace Velmo.Client.Tests;

/// <summary>
/// In a program one game at a time can run. Several programs play these tests side by side: each takes the next class that no other has taken, and those
/// that last come first.
/// </summary>
public sealed class SharedTests : XunitTestFramework
{
    /// <summary>A trait of classes on which everybody would wait in the end.</summary>
    public const string Lasts = "Lasts";

    /// <summary>Where programs mark what they take. Alone, one plays everything.</summary>
    private static readonly string? Taken = Environment.GetEnvironmentVariable("VELMO_TAKEN_TESTS");

    protected override ITestFrameworkExecutor CreateExecutor(Assembly assembly) =>
        Taken is null ? base.CreateExecutor(assembly) : new Executor(new XunitTestAssembly(assembly));

    private sealed class Executor(IXunitTestAssembly assembly) : XunitTestFrameworkExecutor(assembly)
    {
        public override async ValueTask RunTestCases(
            IReadOnlyCollection<IXunitTestCase> testCases, IMessageSink executionMessageSink, ITestFrameworkExecutionOptions executionOptions,
            CancellationToken cancellationToken) => await new Player().Run(TestAssembly, testCases, executionMessageSink, executionOptions, cancellationToken);
    }

    private sealed class Player : XunitTestAssemblyRunner
    {
        protected override List<(IXunitTestCollection Collection, List<IXunitTestCase> TestCases)> OrderTestCollections(XunitTestAssemblyRunnerContext ctxt) =>
            [.. base.OrderTestCollections(ctxt).OrderByDescending(static it => it.TestCases.Exists(static test => test.Traits.ContainsKey(Lasts)))];

        protected override ValueTask<RunSummary> RunTestCollection(
            XunitTestAssemblyRunnerContext ctxt, IXunitTestCollection testCollection, IReadOnlyCollection<IXunitTestCase> testCases) =>
            Take(testCollection.UniqueID) ? base.RunTestCollection(ctxt, testCollection, testCases) : default;

        private static bool Take(string name)
        {
            try
            {
                new FileStream(Path.Join(Taken, name), FileMode.CreateNew).Dispose();
                return true;
            }
            catch (IOException)
            {
                return false;
            }
        }
    }
}

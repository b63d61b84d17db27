using Game.Tests;
using Game.Tests.Ai;
using Game.Tests.Stealth;
using Xunit.Sdk;
using Xunit.v3;

// Each test starts all that it needs, so those of one class need not wait for each other.
[assembly: Parallelization(Mode = ParallelMode.All)]
[assembly: TestCollectionOrderer<LongestFirst>]

namespace Game.Tests;

/// <summary>Begun last, the longest matches would keep one core busy while the others have nothing left.</summary>
internal sealed class LongestFirst : ITestCollectionOrderer
{
    private static readonly Type[] Longest = [typeof(RoundTests), typeof(SiegeTests), typeof(Heist.CrewTests)];

    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> testCollections)
        where T : ITestCollection =>
        [
            .. testCollections.OrderBy(collection =>
                !Array.Exists(Longest, type => collection.TestCollectionDisplayName.Contains(type.FullName!))
            ),
        ];
}

using System.Reactive;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Knows which text to write with which arguments, and when it must be written again.</summary>
public interface ILocaliser : IHaveAnalyticsId
{
    /// <summary>The result is one that <paramref name="builder"/> lent, and lasts until the render ends.</summary>
    PooledStringBuilder Localise(Builder builder);

    IObservable<Unit> GetRefreshObservable();
}

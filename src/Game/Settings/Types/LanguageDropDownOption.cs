/*
 * Offers a language code under a name that is formatted from a localisation key.
 */
using System.Reactive;
using System.Reactive.Linq;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed record LanguageDropDownOption(LocalisationKey NameKey, string LanguageCode) : ILocaliser
{
    public string Id => NameKey.Value;

    public PooledStringBuilder Localise(Builder builder) => builder.Format(NameKey);

    /// <summary>
    /// Signals once on subscribing, then completes.
    /// </summary>
    public IObservable<Unit> GetRefreshObservable() => Observable.Return(Unit.Default);
}

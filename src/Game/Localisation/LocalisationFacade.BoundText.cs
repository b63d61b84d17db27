/*
 * Ties one text on the screen to the localiser it follows at the moment.
 * LocalisationFacade.Localise makes one instance for each text and calls Follow, and LoadValues
 * calls Refresh when the language changes. Both end in Render, which first sets font and material
 * from the facade's current overrides and then writes the words through its shared builder.
 */
using System.Reactive;
using Engine.Ui;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Localisation;

public sealed partial class LocalisationFacade
{
    /// <summary>A text that has been localised, for as long as it lives: its first looks, and what it follows now.</summary>
    private sealed class BoundText(LocalisationFacade facade, Text text, ILogger logger) : IObserver<Unit>, IDisposable
    {
        /// <summary>
        /// Taken before any override is applied, because overrides are looked up by the original's
        /// name and the original must be put back when a language has none.
        /// </summary>
        private readonly Font? _originalFont = text.Font;
        private readonly TextMaterial? _originalMaterial = text.Material;
        private ILocaliser? _localiser;
        private IDisposable? _refreshes;
        private bool _isSubscribing;
        private bool _isOverridden;

        public void Follow(ILocaliser localiser)
        {
            Stop();
            _localiser = localiser;

            // Each property of a localiser notifies on subscription; one render does for all of them.
            _isSubscribing = true;
            // A StaticLocaliser changes only with the language, which arrives through Refresh, so
            // no subscription is held for it.
            _refreshes = localiser is StaticLocaliser ? null : localiser.GetRefreshObservable().Subscribe(this);
            _isSubscribing = false;
            Render(localiser);
        }

        public void Refresh() => Render(_localiser);

        public void Stop()
        {
            _refreshes?.Dispose();
            (_localiser, _refreshes) = (null, null);
        }

        public void Dispose()
        {
            Stop();
            facade._texts.Remove(text);
        }

        /// <summary>
        /// A notification during subscription passes null, which applies the overrides but writes
        /// no words; Follow renders them once afterwards.
        /// </summary>
        void IObserver<Unit>.OnNext(Unit value) => Render(_isSubscribing ? null : _localiser);

        void IObserver<Unit>.OnCompleted() { }

        void IObserver<Unit>.OnError(Exception error)
        {
            // After Stop the words stay as last written, and later language changes touch only the
            // font and material.
            logger.LogError(error, "Caught exception while observing: {Text}", text.Name);
            Stop();
        }

        private void Render(ILocaliser? localiser)
        {
            ApplyOverrides();
            if (localiser is null)
            {
                return;
            }

            try
            {
                using var render = facade._builder.BeginRender();
                text.SetCharacters(localiser.Localise(facade._builder).AsSpan());
            }
            catch (Exception exception)
            {
                // The exception ends here so that one failing localiser does not keep LoadValues
                // from refreshing the remaining texts.
                logger.LogError(exception, "Caught exception while localising: {Text}", text.Name);
            }
        }

        /// <summary>Also for a text that follows nothing any more: the last language's font is about to be unloaded.</summary>
        private void ApplyOverrides()
        {
            var (font, material) = (facade._fonts.Find(_originalFont), facade._materials.Find(_originalMaterial));
            // The earlier state matters when moving from a language with an override to one
            // without: the originals must then be restored once. A text that was not overridden
            // before and is not now keeps whatever font and material it has.
            var wasOverridden = _isOverridden;
            _isOverridden = font is not null || material is not null;
            if (_isOverridden || wasOverridden)
            {
                (text.Font, text.Material) = (font ?? _originalFont, material ?? _originalMaterial);
            }
        }
    }
}

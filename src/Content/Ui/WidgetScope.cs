/*
 * Builds a scope with the logger, texts, time format, object pool and audio source that widgets
 * ask for, plus whatever the caller adds.
 */
using Content.Texts;
using Engine;
using Engine.Injection;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace Content.Ui;

/// <summary>The services that widgets are injected with, for showing or testing a screen without starting the game.</summary>
internal static class WidgetScope
{
    public static Scope Build(string language = "en", Action<ScopeBuilder>? configure = null) =>
        Scope.Build(
            "Widgets",
            builder =>
            {
                // Sets the font only if there is none, so a running application keeps its own.
                Application.Current.Ui.DefaultFont ??= Fonts.Regular.Value;
                builder.RegisterInstance(SafeLog.GetSafeLogger()).As<ILogger>();
                builder.Register(_ => LanguageFiles.Facade(language));
                builder.Register<HumanReadableTimeSpan>();
                builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
                builder.RegisterOnNewObject<GlobalAudioSource>(nameof(GlobalAudioSource));
                // Runs last, so the caller's registrations come after the ones above.
                configure?.Invoke(builder);
            }
        );
}

/*
 * Registers the facade under its own type and its interfaces along with the font configuration,
 * and sets the default font when the scope is built.
 */
using Engine;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Localisation;

public static class LocalisationRegistrations
{
    public static void RegisterLocalisation(this ScopeBuilder builder, LocalisationFontConfig fonts, Font defaultFont)
    {
        builder.Register<LocalisationFacade>().AsSelfAndInterfaces();
        builder.RegisterDataAsset(fonts);
        builder.RegisterBuildCallback(_ => Application.Current.Ui.DefaultFont = defaultFont);
    }
}

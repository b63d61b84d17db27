using Engine.Injection;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>
/// The dialogs of services that outlive the menus. Each belongs to the menus in which it is shown and goes with them, so that
/// none comes along into a match. What the start has to say comes before the first menus.
/// </summary>
public sealed class MenuPopups
{
    private readonly AsyncPopupUtils _start;
    private readonly LazyResolver _states;
    private readonly Scope _scope;
    private bool _hasStarted;

    public MenuPopups(AsyncPopupUtils start, LazyResolver states, Scope scope)
    {
        (_start, _states, _scope) = (start, states, scope);
        states.ResolveAsync<MainMenusLauncher, Scope>(_ => _hasStarted = true);
    }

    /// <param name="show">Shows the dialog.</param>
    /// <param name="otherwise">The answer where there are no menus, or if they end first.</param>
    public async Task<T> Show<T>(Func<AsyncPopupUtils, Task<T>> show, T otherwise)
    {
        if (!_states.TryResolve<MainMenusLauncher, AsyncPopupUtils>(out var popups))
        {
            popups = _hasStarted ? null : _start;
        }

        try
        {
            return popups is null ? otherwise : await show(popups);
        }
        catch (OperationCanceledException) when (!_scope.Ending.IsCancellationRequested)
        {
            return otherwise;
        }
    }

    /// <summary>Asks by buttons.</summary>
    public Task<AsyncChoiceUIPopup.Result> Ask(Func<AsyncPopupUtils, AsyncChoiceUIPopup.Input> question) =>
        Show(popups => popups.ShowChoicePopup(question(popups), forceToFront: true), AsyncChoiceUIPopup.FailedResult);

    public Task Notify(LocalisationKey title, ILocaliser message) =>
        Show(
            async popups =>
            {
                await popups.ShowNotice(title, message);
                return true;
            },
            false
        );
}

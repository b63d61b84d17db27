using Engine.Async;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Tells the player which parts of their save data have been reset. Loading does not wait for the answer.</summary>
internal sealed class DamagedSavesNotice(PlayFabEntityObjectsFacade saves, AsyncPopupUtils popups) : IDisposable
{
    private readonly IDisposable _subscription = saves.DamageFound.Subscribe(names => Show(popups, names).Forget());

    public static Task Show(AsyncPopupUtils popups, IReadOnlyCollection<string> names) =>
        popups.ShowNotice("SAVE_DAMAGED_TITLE", Describe(names));

    public void Dispose() => _subscription.Dispose();

    private static ILocaliser Describe(IReadOnlyCollection<string> names) =>
        Localiser.Create(builder =>
            builder.Format(
                "SAVE_DAMAGED_DESCRIPTION",
                string.Join('\n', names.Select(name => builder.GetFormattingString($"SAVE_{name}")))
            )
        );
}

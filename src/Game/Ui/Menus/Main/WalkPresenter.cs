using System.Reactive.Linq;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Showcase;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>While the menus are at its node, the player walks through the bank under a reticle and a count of rounds.</summary>
public sealed class WalkPresenter : Component
{
    public const string NodeName = "Walk";

    [Serialized]
    internal CanvasGroup _reticle = null!;

    [Serialized]
    internal Text _rounds = null!;

    [Serialized]
    internal Text _magazineSize = null!;

    private Visitor? _visitor;
    private (int Rounds, int Size) _shown;

    protected override void LateUpdate()
    {
        if (_visitor?.Firearm is not { } firearm)
        {
            return;
        }

        _reticle.Alpha = firearm.IsSprinting ? 0 : 1 - firearm.AimFraction;
        if (_shown != (firearm.Rounds, firearm.MagazineSize))
        {
            _shown = (firearm.Rounds, firearm.MagazineSize);
            (_rounds.Value, _magazineSize.Value) = ($"{_shown.Rounds}", $"/ {_shown.Size}");
            _rounds.Color = _shown.Rounds * 4 <= _shown.Size ? UiColors.Danger : UiColors.Text;
        }
    }

    [Inject]
    private void Inject(UiGraphRoot menus, MenuBackdrop backdrop) =>
        menus
            .GraphController.Arrivals.Where(node => node.Name == NodeName && _visitor is null)
            .Subscribe(_ => Walk(menus, backdrop.Tour).Forget())
            .AddTo(this);

    private async Task Walk(UiGraphRoot menus, BankTour tour)
    {
        _visitor = tour.Visitor;
        await tour.WalkAsync(DestroyToken);
        _visitor = null;
        menus.SafeGoToNode("MainMenu");
    }
}

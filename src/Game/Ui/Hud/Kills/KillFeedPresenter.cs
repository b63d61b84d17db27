using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Who killed whom with what. A line that concerns the player stands out.</summary>
public sealed class KillFeedPresenter : ComponentPresenter<KillFeed.KillFeedEntry>
{
    [Serialized]
    internal Text _leftPlayerName = null!;

    [Serialized]
    internal Text _rightPlayerName = null!;

    [Serialized]
    internal WeaponIconPresenter _damageIcon = null!;

    [Serialized]
    internal Image _plate = null!;

    [Serialized]
    internal Color _allyColour;

    [Serialized]
    internal Color _enemyColour;

    [Serialized]
    internal Color _plateColour;

    [Serialized]
    internal Color _ownKillColour;

    [Serialized]
    internal Color _ownDeathColour;

    [Inject]
    private LocalisationFacade _localisation = null!;

    public override IEnumerable<IDisposable> BindInternal(KillFeed.KillFeedEntry model)
    {
        var (killer, dead, damageId) = model.KillEvent;
        Show(Describe(killer), Describe(dead!));
        return [_damageIcon.Bind(damageId)];
    }

    internal void Show(Party killer, Party victim)
    {
        SetPlayerUI(_leftPlayerName, killer);
        SetPlayerUI(_rightPlayerName, victim);
        _plate.Color =
            victim.IsPlayer ? _ownDeathColour
            : killer.IsPlayer ? _ownKillColour
            : _plateColour;
    }

    private void SetPlayerUI(Text text, Party party) =>
        (text.Value, text.Color) = (party.Name, party.IsAlly ? _allyColour : _enemyColour);

    private Party Describe(NetworkBehaviour character) =>
        new(
            _localisation.GetCharacterName(character.SceneObject),
            character.SceneObject.Get<TeamOwner>()?.GetModel().IsOnLocalPlayerTeam.Value == true,
            character is { Object.IsValid: true, HasInputAuthority: true }
        );

    internal readonly record struct Party(string Name, bool IsAlly = false, bool IsPlayer = false);
}

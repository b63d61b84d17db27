using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Gives every player's character a card and a row of the crew, which know themselves when to show.</summary>
public sealed class CharacterInfoCardBinder : MatchWidget
{
    [AutoGet]
    internal CharacterInfoCardCollectionPresenter _cards = null!;

    [Serialized]
    internal CrewRowCollectionPresenter _crew = null!;

    protected override void OnLocated(MatchMode mode, Scope match)
    {
        var roster = new PlayerRoster(match.Resolve<TeamManager>().GetModel());
        roster.AddTo(this);
        _cards.Bind(roster.Players).AddTo(this);
        _crew.Bind(roster.Players).AddTo(this);
    }
}

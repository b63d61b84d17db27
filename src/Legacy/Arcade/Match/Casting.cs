using Engine.Scenes;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Gives players their sides, and lets them choose a character in turn.</summary>
internal sealed class Casting : GlobalEventListener
{
    public const int PlayersToBegin = 2;

    private const int SecondsPerTurn = 15;

    private bool _hasBegun;

    private Roster Roster => SceneObject.Require<Roster>();

    private Contestant? OnTurn => Roster.All.Find(one => one.Character == default);

    public override void OnEvent(OnClientReadyGlobalEvent inEvent)
    {
        if (Roster.Of(inEvent.Raiser) is not { } newcomer)
        {
            return;
        }

        newcomer.IsPresent = true;
        if (_hasBegun)
        {
            // Whoever comes late fills up the smaller side.
            var heisters = Roster.All.Count(one => one.Side == ArcadeSide.Heisters);
            Assign(newcomer, 2 * heisters < Roster.All.Count ? ArcadeSide.Heisters : ArcadeSide.Enforcers);
            DropInConnectedEvent.Raise().Send();
        }
        else if (Roster.All.Count(one => one.IsPresent) == PlayersToBegin)
        {
            _hasBegun = true;
            for (var place = 0; place < Roster.All.Count; place++)
            {
                Assign(Roster.All[place], place % 2 == 0 ? ArcadeSide.Heisters : ArcadeSide.Enforcers);
            }
        }

        if (_hasBegun)
        {
            TellTurn();
        }
    }

    public override void OnEvent(CHS_SelectionRequestEvent inEvent)
    {
        var characters = Roster.Of(inEvent.Raiser) is { } one ? Roster.CharactersOf(one.Side) : [];
        var chooser = Roster.Of(inEvent.Raiser);
        var isFree =
            chooser is not null
            && chooser == OnTurn
            && inEvent.CharacterIndex < characters.Length
            && !Roster.All.Exists(other => other.Character == characters[inEvent.CharacterIndex]);
        var answer = CHS_SelectionConfirmationEvent.Raise(inEvent.Raiser);
        (answer.Result, answer.CharacterIndex) = (isFree, inEvent.CharacterIndex);
        answer.Send();
        if (!isFree || !inEvent.IsFinal)
        {
            return;
        }

        chooser!.Character = characters[inEvent.CharacterIndex];
        var build = CHS_ChosenBuildEvent.Raise();
        build.Data = PlayerList.Of([(chooser.Player, (int)chooser.Character)]);
        build.Send();
        TellTurn();
    }

    public override void OnEvent(CHS_ClientReadyEvent inEvent)
    {
        if (Roster.Of(inEvent.Raiser) is not { IsReady: false, Character: not 0 } one)
        {
            return;
        }

        one.IsReady = true;
        var round = SceneObject.Require<Round>();
        if (round.IsRunning)
        {
            round.Enter(one);
        }
        else if (Roster.All.TrueForAll(other => other.IsReady))
        {
            ShowVersusScreenEvent.Raise().Send();
            round.Begin();
        }
    }

    private void Assign(Contestant one, ArcadeSide side)
    {
        one.Join(side);
        var characters = Roster.CharactersOf(side);
        var selection = CHS_ShowSelectionEvent.Raise(one.Peer);
        (selection.ActualSide, selection.InitialCountdown) = ((int)side, SecondsPerTurn);
        (selection.Slot0, selection.Slot1) = ((int)characters[0], (int)characters[1]);
        (selection.Slot2, selection.Slot3) = ((int)characters[2], (int)characters[3]);
        (selection.Order1, selection.Order2) = (PlayerAt(0), PlayerAt(1));
        (selection.Order3, selection.Order4) = (PlayerAt(2), PlayerAt(3));
        selection.Send();
    }

    private void TellTurn()
    {
        if (OnTurn is not { } chooser)
        {
            return;
        }

        var turn = CHS_TurnEvent.Raise();
        (turn.PlayFabID, turn.side) = (chooser.Player, (int)chooser.Side);
        (turn.turnSeconds, turn.remianingSeconds) = (SecondsPerTurn, SecondsPerTurn);
        (turn.order1, turn.order2, turn.order3, turn.order4) = (PlayerAt(0), PlayerAt(1), PlayerAt(2), PlayerAt(3));
        turn.Send();
    }

    private string PlayerAt(int place) => place < Roster.All.Count ? Roster.All[place].Player : "";
}

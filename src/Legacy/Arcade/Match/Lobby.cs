/*
 * Counts down while enough players are present, mirrors the roster into a networked state for the
 * clients to show, and then hands over to Casting. Once that is done, Update only watches for the
 * moment when nobody is present, and then calls off Casting and Round and starts gathering anew.
 */
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Shows who has come, on which side and for how long others are waited for. Then they choose their characters.</summary>
internal sealed class Lobby : Component
{
    public const int PlayersToBegin = 2;

    private const float SecondsToGather = 6;

    private Entity? _shown;
    private float _secondsLeft = SecondsToGather;

    /// <summary>
    /// Sent to the clients as a number, so the order of the values matters.
    /// </summary>
    private enum Seat
    {
        Empty,
        Coming,
        Taken,
    }

    public bool IsOver { get; private set; }

    private Roster Roster => SceneObject.Require<Roster>();

    protected override void Update()
    {
        if (IsOver)
        {
            ReopenIfEmpty();
            return;
        }

        // Opens the lobby on the first update, and again whenever its entity is no longer
        // attached.
        if (_shown is not { IsAttached: true })
        {
            _shown = Open();
        }

        var present = 0;
        foreach (var one in Roster.All)
        {
            present += one.IsPresent ? 1 : 0;
        }

        // Too few players set the wait back to the full 6 seconds, so it restarts if somebody
        // leaves at 2.
        _secondsLeft = present < PlayersToBegin ? SecondsToGather : _secondsLeft - Clock.DeltaTime;
        Show((IBL_LobbyState)_shown.State);
        if (_secondsLeft <= 0)
        {
            IsOver = true;
            SceneObject.Require<Casting>().Begin();
        }
    }

    /// <summary>Whoever comes after the last one has left does not have to play alone.</summary>
    private void ReopenIfEmpty()
    {
        if (!Roster.All.Exists(static one => one.IsPresent))
        {
            (IsOver, _secondsLeft) = (false, SecondsToGather);
            SceneObject.Require<Casting>().CallOff();
            SceneObject.Require<Round>().CallOff();
        }
    }

    private static Entity Open()
    {
        Session.Current.LoadScene(ArcadeSession.LobbyScene);
        return Session.Current.Instantiate(LegacyNetTemplates.LegacyNetTargetState, new(Vector3.Zero));
    }

    private void Show(IBL_LobbyState state)
    {
        // Rounded up, so 5.2 shows as 6, and 0 appears only when the time is up.
        state.RemainingTime = MathF.Ceiling(_secondsLeft);
        state.MapNameIndex = GameDefs.GameMode.MapNameIndex;
        for (var place = 0; place < state.Players.Count; place++)
        {
            // Seats beyond the end of the roster are written as empty, which clears them of
            // earlier names.
            var (seat, one) = (state.Players[place], place < Roster.All.Count ? Roster.All[place] : null);
            (seat.PlayFabID, seat.Name) = (one?.Player ?? "", one?.Player ?? "");
            seat.State = (int)(
                one is null ? Seat.Empty
                : one.IsPresent ? Seat.Taken
                : Seat.Coming
            );
            seat.Side = (int)(one?.Side ?? ArcadeSide.None);
        }
    }
}

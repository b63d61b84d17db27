namespace Engine.Input;

/// <summary>One player for each set of actions, so that the ids of two sets never meet.</summary>
internal sealed class InputPlayers
{
    private readonly Application _application = Application.Current;
    private readonly Dictionary<ActionSet, InputPlayer> _players = [];

    public InputPlayer For(ActionSet actions) =>
        _players.GetValueOrDefault(actions) ?? (_players[actions] = new InputPlayer(_application, actions));
}

namespace Engine.Input;

public static class InputExtensions
{
    extension(Application application)
    {
        public InputState Input => application.Facility<InputState>();

        /// <summary>The player as one set of actions sees them; it follows the devices from the next frame on.</summary>
        public InputPlayer InputPlayer(ActionSet actions) => application.Facility<InputPlayers>().For(actions);
    }
}

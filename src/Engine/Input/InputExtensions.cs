namespace Engine.Input;

public static class InputExtensions
{
    extension(Application application)
    {
        public InputState Input => application.Facility<InputState>();
    }
}

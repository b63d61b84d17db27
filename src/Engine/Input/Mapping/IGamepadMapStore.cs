namespace Engine.Input;

/// <summary>Keeps a player's gamepad maps somewhere else than in the preferences, such as in their account.</summary>
public interface IGamepadMapStore
{
    void Load();

    void Save();

    void OnControllerConnected(Gamepad gamepad);
}

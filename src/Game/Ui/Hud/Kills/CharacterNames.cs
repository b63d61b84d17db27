using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

internal static class CharacterNames
{
    private const string CameraId = "CAMERA_ID";
    private const string Civilian = "CIVILIAN";

    /// <summary>A player's or bot's name, else what kind of person or thing it is, else nothing.</summary>
    public static string GetCharacterName(this LocalisationFacade localisation, SceneObject character) =>
        character.Get<PlayFabDataBehaviour>() is { } player ? player.GetModel().DisplayName.Value ?? ""
        : character.Get<Loadout>()?.GetModel().CharacterShortId.Value is { IsValid: true } kind
            ? localisation.Localise((localisation.HasText(kind.Value!) ? kind.Value! : Civilian).Localise())
        : character.Get<SecurityCamera>() is not null ? localisation.Localise(CameraId.Localise())
        : "";
}

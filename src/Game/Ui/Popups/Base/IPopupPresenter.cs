using Engine.Content;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>May have something to tell the player when the main menu opens.</summary>
public interface IPopupPresenter
{
    /// <summary>Shows its popup if it is due, and tells whether it was.</summary>
    Task<bool> TryShowPopup();
}

/// <summary>One place in an authored list of popup presenters.</summary>
public sealed class IPopupPresenterContainer
{
    [field: Serialized]
    public IPopupPresenter Result { get; init; } = null!;
}

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The standard popup for a failure, as widgets know it: popups are themselves made of widgets.</summary>
public interface IErrorPopup
{
    /// <summary>Ends when the player has closed it.</summary>
    Task ShowErrorPopup(Exception error);
}

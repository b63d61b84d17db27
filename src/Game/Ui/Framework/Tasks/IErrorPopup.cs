namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The standard popup for a failure, as widgets know it: popups are themselves made of widgets.</summary>
public interface IErrorPopup
{
    /// <summary>Tells the player of an error. The task ends when he has closed the popup.</summary>
    Task ShowErrorPopup(Exception error);
}

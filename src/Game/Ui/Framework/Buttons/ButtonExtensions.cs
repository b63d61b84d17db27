/*
 * Keeps a button from being pressed while a task runs, and enables it again whether the task
 * succeeds, fails or is cancelled.
 */
using Engine.Async;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Core;

public static class ButtonExtensions
{
    /// <summary>Returns at once. A failure of the task is logged.</summary>
    public static void DisableUntilTaskComplete(this Button button, Task task) => DisableDuring(button, task).Forget();

    public static void DisableUntilTaskComplete(this SmartButton button, Task task) =>
        button.Button.DisableUntilTaskComplete(task);

    private static async Task DisableDuring(Button button, Task task)
    {
        button.Interactable = false;
        try
        {
            await task;
        }
        finally
        {
            // The button may have been destroyed during the await, and then there is nothing left
            // to enable.
            button.OrNull()?.Interactable = true;
        }
    }
}

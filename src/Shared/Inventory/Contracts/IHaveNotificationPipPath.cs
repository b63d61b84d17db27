namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Something that can be marked as new; the parts of the path are joined by dots, the widest first.</summary>
public interface IHaveNotificationPipPath
{
    string NotificationPipPath { get; }
}

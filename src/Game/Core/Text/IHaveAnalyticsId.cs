namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Has a name for breadcrumbs and analytics that is the same in every language.</summary>
public interface IHaveAnalyticsId
{
    string Id { get; }
}

/*
 * Lets an implementer tell which types it is able to present.
 */
namespace RadazUvodarIderezi.Scripts.Content;

public interface IConditionalPresenter
{
    bool CanPresent(Type type);
}

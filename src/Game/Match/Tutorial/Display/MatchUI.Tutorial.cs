/*
 * Builds the lesson bubbles and the pointing hand on first use, and switches them off together.
 */
namespace Vantaro;

// Made when a lesson first asks for them.
public sealed partial class MatchUI
{
    public MessageBubble MsgBubble => field ??= Add(new MessageBubble(BubbleKind.Speech));
    public MessageBubble InstructionsBubble => field ??= Add(new MessageBubble(BubbleKind.Instruction));
    public MessageBubble TimingHighlight => field ??= Add(new MessageBubble(BubbleKind.Highlight));
    public UIHand SwipePointer => field ??= Add(new UIHand(Game.Config.Get<TutorialConfig>().Hand));

    private void HideLessonAids()
    {
        // Searches the children, since reading the properties would create an aid only to hide it.
        foreach (var aid in Children.Where(child => child is MessageBubble or UIHand))
            aid.IsEnabled = false;
    }
}

namespace Nimbara.AR;

/// <summary>Shows instructions over the camera's picture. During a tutorial, that shows them itself.</summary>
public sealed class InstructionView(Instruction instruction) : Component
{
    private readonly Subscriptions subscriptions = new();

    protected override void OnEnabled()
    {
        instruction.Active = false;
        subscriptions.Add<TutorialShowInstructionEvent>(e =>
        {
            if (!TutorialManager.IsTutorialActive && e.OverrideInstructionText.Length > 0)
                instruction.Say(e.CharacterType, e.ExpressionType, e.OverrideInstructionText);
        });
        subscriptions.Add<TutorialHideInstructionEvent>(_ => instruction.Active = false);
    }

    protected override void OnDisabled() => subscriptions.End();
}

namespace Nimbara.Engine;

// Components implement these to hear about the triggers that their object's colliders enter and leave.

public interface ITriggerEnter { void OnTriggerEnter(Collider other); }

/// <summary>Also called when the other one was deactivated or destroyed.</summary>
public interface ITriggerLeave { void OnTriggerLeave(Collider other); }

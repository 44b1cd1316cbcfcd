using System.Collections;

namespace Nimbara.Engine.Tests;

/// <summary>The hooks of random objects do random things to each other. Still, each component must get its own hooks in order.</summary>
public sealed class StormTests
{
    [Fact]
    public void HooksKeepTheirOrderWhateverOtherHooksDo()
    {
        for (var seed = 0; seed < 500; seed++)
        {
            using var player = new HeadlessPlayer();
            var storm = new Storm(new Random(seed));
            player.Frame(40);
            Assert.True(storm.Faults.Count == 0, $"Seed {seed}: {string.Join(", ", storm.Faults)}");
            Assert.DoesNotContain(player.LogLines, line => line.Level > LogLevel.Warning);
        }
    }

    private sealed class Storm
    {
        private readonly Random chance;
        private readonly List<SceneObject> objects = [];
        private int depth;

        public Storm(Random chance)
        {
            this.chance = chance;
            for (var i = 0; i < 8; i++)
                Scenes.Spawn(MakeObject());
        }

        public List<string> Faults { get; } = [];

        /// <summary>Does something to a random object, about every third time.</summary>
        public void Strike()
        {
            objects.RemoveAll(static thing => !thing.Exists());
            if (objects.Count == 0 || depth > 4 || chance.Next(3) > 0)
                return;
            depth++;
            var (target, other) = (Pick(), Pick());
            switch (chance.Next(10))
            {
                case 0 or 1: target.Active = !target.Active; break;
                case 2: target.Destroy(); break;
                case 3: target.DestroyNow(); break;
                case 4: target.SetParent(other.IsBelow(target) ? null : other); break;
                case 5: target.SiblingIndex = chance.Next(4); break;
                case 6: target.AddChild(MakeObject()); break;
                case 7: target.Add(new Vane(this)); break;
                case 8: target.Get<Vane>()?.Enabled ^= true; break;
                case 9: target.Get<Vane>()?.Destroy(); break;
            }

            depth--;
        }

        private SceneObject Pick() => objects[chance.Next(objects.Count)];

        private SceneObject MakeObject()
        {
            var made = new SceneObject { Components = { new Vane(this) } };
            objects.Add(made);
            return made;
        }
    }

    private sealed class Vane(Storm storm) : Component
    {
        private bool isCreated;
        private bool isEnabled;
        private bool isStarted;
        private bool isDestroyed;

        protected override void OnCreated()
        {
            Hear("created", !isCreated);
            isCreated = true;
            Run(Turn());
            storm.Strike();
        }

        protected override void OnEnabled()
        {
            Hear("enabled", isCreated && !isEnabled);
            isEnabled = true;
            storm.Strike();
        }

        protected override void OnStarted()
        {
            Hear("started", isEnabled && !isStarted);
            isStarted = true;
            storm.Strike();
        }

        protected override void OnPhysicsStep() => Hear("physics", isEnabled && isStarted && this.Exists());

        protected override void OnUpdate() => Hear("update", isEnabled && isStarted && this.Exists());

        protected override void OnLateUpdate() => Hear("late update", isEnabled && isStarted && this.Exists());

        protected override void OnDisabled()
        {
            Hear("disabled", isEnabled);
            isEnabled = false;
            storm.Strike();
        }

        protected override void OnDestroyed()
        {
            Hear("destroyed", isCreated && !isEnabled);
            isDestroyed = true;
            storm.Strike();
        }

        private IEnumerator Turn()
        {
            while (true)
            {
                yield return null;
                Hear("routine", Owner.IsActiveInScene && this.Exists());
                storm.Strike();
            }
        }

        private void Hear(string hook, bool isItsTurn)
        {
            if (!isItsTurn || isDestroyed)
                storm.Faults.Add(hook);
        }
    }
}

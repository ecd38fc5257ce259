using Trovanites.Desktop;

return GameLoop.Run("Trovanites", args, SampleScene.Begin);

namespace Trovanites.Game;


public abstract partial class PopUp : Component;
